const nothing = () => {};
const width = 390;
const height = 844;
const ROW = 60;
const PLACE = [0, 0, width, ROW];

export const size = { width, height, scale: 2, fontScale: 1 };
export const edges = { frame: { x: 0, y: 0, width, height }, insets: { top: 40, left: 0, right: 0, bottom: 20 } };

const measuring = {
  measure: (_view, answer) => answer(...PLACE, 0, 0),
  measureInWindow: (_view, answer) => answer(...PLACE),
  measureLayout: (_view, _within, _failed, answer) => answer(...PLACE),
  getBoundingClientRect: () => PLACE,
  setNativeProps: nothing,
};

/** Stands in for the native renderer. It keeps the tree of views, and lays out each of them as a row. */
export class Screen {
  #clock;
  #pages = [];
  #tell = nothing;
  #laidOut = new WeakSet();

  constructor(clock) {
    this.#clock = clock;
  }

  renderer = {
    ...measuring,
    createNode: (_tag, name, _root, props, handle) => ({ name, props: props ?? {}, handle, children: [] }),
    cloneNode: (view) => ({ ...view }),
    cloneNodeWithNewChildren: (view, children = []) => ({ ...view, children }),
    cloneNodeWithNewProps: (view, props) => ({ ...view, props: { ...view.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (view, children, props) => ({
      ...view,
      children: props ? children : [],
      props: { ...view.props, ...(props ?? children) },
    }),
    appendChild(parent, child) {
      parent.children = [...parent.children, child];
      return parent;
    },
    createChildSet: () => [],
    appendChildToSet: (pages, page) => void pages.push(page),
    completeRoot: (_root, pages) => {
      this.#pages = pages;
      this.#clock.soon(() => this.#layOut());
    },
    registerEventHandler: (handler) => {
      this.#tell = handler;
    },
    dispatchCommand: (view, command) => {
      if (command === 'focus') this.tell(view, 'topFocus');
      if (command === 'blur') this.tell(view, 'topBlur');
    },
    setIsJSResponder: nothing,
    sendAccessibilityEvent: nothing,
    configureNextLayoutAnimation: nothing,
    unstable_getCurrentEventPriority: () => 16,
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 4,
    unstable_IdleEventPriority: 2 ** 29,
  };

  /** The same views for code that treats them like a web page's elements. */
  elements = {
    ...measuring,
    linkRootNode: () => null,
    isConnected: () => true,
    getParentNode: () => null,
    getChildNodes: () => [],
  };

  /** Sends an event of the native side to a view. */
  tell = (view, event, details = {}) => this.#tell(view.handle, event, details);

  /** Reports the layout, as the phone does after it has drawn. */
  #layOut() {
    for (const view of all(this.#pages)) {
      const { handle, name } = view;
      if (!handle || this.#laidOut.has(handle) || this.#laidOut.has(handle.alternate)) continue;
      this.#laidOut.add(handle);
      const layout = { x: 0, y: 0, width, height: name.endsWith('ScrollView') ? height : ROW };
      if (propsOf(view).onLayout) this.tell(view, 'topLayout', { layout });
      if (name === 'RNCSafeAreaProvider') this.tell(view, 'topInsetsChange', edges);
      if (name.endsWith('WebView')) this.#loadSite(view);
    }
  }

  #loadSite(view) {
    const site = {
      url: propsOf(view).newSource?.uri ?? 'about:blank',
      title: '',
      canGoBack: false,
      canGoForward: false,
    };
    this.tell(view, 'topLoadingStart', { ...site, loading: true });
    this.tell(view, 'topLoadingFinish', { ...site, loading: false });
  }

  /** What can be seen and touched: a dialog if there is one, else the page on top. */
  views() {
    const dialog = [...all(this.#pages)].findLast(({ name }) => name.endsWith('ModalHostView'));
    return [...visible(dialog ? [dialog] : this.#pages)];
  }
}

function* all(views) {
  for (const view of views) {
    yield view;
    yield* all(view.children);
  }
}

function* visible(views) {
  for (const view of views) {
    if (propsOf(view).importantForAccessibility === 'no-hide-descendants' || propsOf(view)['aria-hidden']) continue;
    yield view;
    yield* visible(view.name === 'RNSScreenStack' ? view.children.slice(-1) : view.children);
  }
}

/** The properties as the app has set them, functions included. */
export const propsOf = ({ handle, props }) => handle?.stateNode?.canonical?.currentProps ?? props;
export const textOf = ({ name, props, children }) =>
  name === 'RCTRawText' ? props.text : children.map(textOf).join('');
export const labelOf = (view) => propsOf(view)['aria-label'] ?? propsOf(view).accessibilityLabel ?? textOf(view);
export const isText = ({ name }) => name === 'RCTText' || name === 'Paragraph';
export const isField = ({ name }) => name.includes('TextInput');
