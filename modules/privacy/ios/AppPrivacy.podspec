Pod::Spec.new do |s|
  s.name = 'AppPrivacy'
  s.version = '1.0.0'
  s.summary = 'Limits and clears the data that the phone itself stores about a member'
  s.author = 'Kelo'
  s.homepage = 'https://kelo.example'
  s.license = 'Proprietary'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
