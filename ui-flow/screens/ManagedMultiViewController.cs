namespace Vistrel;

/// A screen with several views, which are fetched one after the other and come and go together. Otherwise like `ManagedViewController`.
public abstract class ManagedMultiViewController : BaseViewController, IViewController, IClosableViewController
{
    readonly Screen _screen;

    /// What happens while the screen is shown. It takes its views from `View`.
    public abstract Task InternalPush(FlowStack stack, CancellationToken token);

    protected ManagedMultiViewController() => _screen = new(this) { ViewLoader = new GroupLoader(this) };

    /// One for each view; later views lie over earlier ones.
    public IReadOnlyList<ViewLoader> ViewLoaders { get; set; } = [];

    public bool IsClosing => _screen.IsClosing;

    protected CancellationToken Token => _screen.OwnToken;
    protected FlowStack Stack => _screen.OwnStack;

    public Task Push(FlowStack stack, CancellationToken token) => _screen.Push(stack, token);

    public void Close() => _screen.Close();

    /// Fills the views, when all of them are there.
    public abstract void InitViews();

    protected virtual void TeardownViews() { }

    protected virtual Task Show(CancellationToken token) => _screen.Group!.Show(token);

    protected virtual Task Hide(CancellationToken token) => _screen.Group!.Hide(token);

    protected virtual Task Suspend(CancellationToken token) => Task.CompletedTask;

    protected virtual Task Resume(CancellationToken token) => Task.CompletedTask;

    /// Makes room while `child` runs, usually another screen.
    protected Task Suspend(Func<Task> child) => _screen.MakeRoom(child);

    /// The first view of this kind; none while the screen is not open.
    protected TView? View<TView>() where TView : class, IDisplayableView => _screen.Group?.Views.OfType<TView>().FirstOrDefault();

    /// All views as one, so that the life of a screen is told only once.
    sealed class Group(IReadOnlyList<IDisplayableView?> views) : Node, IDisplayableView
    {
        public IReadOnlyList<IDisplayableView?> Views => views;
        public IEnumerable<Node> Nodes => views.OfType<Node>().Where(view => view.Alive);

        public Task Show(CancellationToken token) => Task.WhenAll(Nodes.Cast<IDisplayableView>().Select(view => view.Show(token)));

        public Task Hide(CancellationToken token) => Task.WhenAll(Nodes.Cast<IDisplayableView>().Select(view => view.Hide(token)));
    }

    sealed class GroupLoader(ManagedMultiViewController owner) : ViewLoader
    {
        public override bool PreferAsyncLoad => true;
        public override bool UnloadAfterUse => true;

        public override async Task<T?> GetViewAsync<T>(CancellationToken token) where T : class
        {
            List<IDisplayableView?> views = [];
            foreach (var loader in owner.ViewLoaders)
                views.Add(await loader.Fetch<IDisplayableView>(token));
            return new Group(views) as T;
        }

        public override void Unload()
        {
            foreach (var loader in owner.ViewLoaders.Where(loader => loader.UnloadAfterUse))
                loader.Unload();
        }
    }

    sealed class Screen(ManagedMultiViewController owner) : ManagedViewController<Group>
    {
        public Group? Group => View;
        public CancellationToken OwnToken => Token;
        public FlowStack OwnStack => Stack;

        public Task MakeRoom(Func<Task> child) => Suspend(child);

        public override void InitView(Group view)
        {
            foreach (var node in view.Nodes)
                ScreenOrder.PutOnTop(node, Stack);
            owner.InitViews();
        }

        public override Task InternalPush(FlowStack stack, Group view, CancellationToken token) => owner.InternalPush(stack, token);

        protected override Task Show(CancellationToken token) => owner.Show(token);

        protected override Task Hide(CancellationToken token) =>
            View.Views.Any(view => view is not Node { Alive: false }) ? owner.Hide(token) : Task.CompletedTask;

        protected override Task Suspend(CancellationToken token) => owner.Suspend(token);

        protected override Task Resume(CancellationToken token) => owner.Resume(token);

        protected override void TeardownView(Group view)
        {
            foreach (var node in view.Nodes)
            {
                // The group is switched off when the screen ends without hiding.
                node.Active &= view.Active;
                ScreenOrder.Release(node);
            }
            owner.TeardownViews();
        }
    }
}
