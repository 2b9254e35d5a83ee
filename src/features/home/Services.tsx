import { type Module, ModuleManagement } from '../../core/ModuleManagement';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';

function open({ callback, path, name }: Module): void {
  if (callback) callback();
  else void Nav.push(path, null, name);
}

/** The services that the edition offers this person. */
export function Services() {
  useObserver(ModuleManagement.badgesObserver);
  const [, services] = ModuleManagement.getModules();
  const items = services.map(({ name, icon, description = '', path }) => ({
    title: name,
    icon,
    description,
    action: path,
  }));
  return <CustomPlainListWidget items={items} onPress={(index) => services[index] && open(services[index])} />;
}
