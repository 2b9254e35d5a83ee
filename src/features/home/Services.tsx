import { Nav } from '../../core/Nav';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { getModules } from './ModuleManagement';

export function Services() {
  const items = getModules().map(({ name, icon, description = '', path }) => ({
    title: name,
    icon,
    description,
    action: path,
    callback: () => void Nav.push(path, null, name),
  }));
  return <CustomPlainListWidget items={items} />;
}
