import { ModuleManagement } from '../../core/ModuleManagement';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';

export function Services() {
  useObserver(ModuleManagement.badgesObserver);
  const [, services] = ModuleManagement.getModules();
  const items = services.map(({ name, icon, description = '', path, callback }) => ({
    title: name,
    icon,
    description,
    action: path,
    callback: callback ?? (() => void Nav.push(path, null, name)),
  }));
  return <CustomPlainListWidget items={items} />;
}
