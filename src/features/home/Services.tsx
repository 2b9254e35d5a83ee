import { type Module, ModuleManagement } from '../../core/ModuleManagement';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { useFetchAhead } from '../../kit/useFetchAhead';

function open({ callback, path }: Module): void {
  if (callback) callback();
  else void Nav.push(path);
}

/** The services that the edition offers this person. */
export function Services() {
  useObserver(ModuleManagement.badgesObserver);
  const [, services] = ModuleManagement.getModules();
  useFetchAhead(...services.map(({ path }) => path));
  const items = services.map(({ name, icon, description = '' }) => ({ title: name, icon, description }));
  return <CustomPlainListWidget items={items} onPress={(index) => services[index] && open(services[index])} />;
}
