namespace Vistrel;

/// How a screen comes to its view: it is made, or found in a scene. The same view is given until it is unloaded or destroyed.
public abstract class ViewLoader
{
    /// The tag of the node below which views belong unless they name another.
    public const string ScreensTag = "Screens";

    /// Whether a screen gives the view back each time it has ended. Otherwise it stays, hidden, for the next time.
    public virtual bool UnloadAfterUse => false;

    /// Whether the view may take a while, so that it has to be asked for with `GetViewAsync`.
    public virtual bool PreferAsyncLoad => false;

    protected Node? View { get; set; }

    /// The usual loader: a function that makes the view, and the tag of the node below which it belongs.
    public static ViewLoader Template(Func<Node> make, string parentTag = ScreensTag, bool destroyAfterUse = false) =>
        new PrefabViewLoader(make, parentTag, destroyAfterUse);

    /// Nothing when there is no such view (yet).
    public virtual T? GetView<T>() where T : class
    {
        if (!IsValid())
            View = Obtain<T>();
        return View?.Find<T>();
    }

    /// Also waits for what has to be opened first.
    public virtual Task<T?> GetViewAsync<T>(CancellationToken token) where T : class => Task.FromResult(GetView<T>());

    public Task<T?> Fetch<T>(CancellationToken token) where T : class => PreferAsyncLoad ? GetViewAsync<T>(token) : Task.FromResult(GetView<T>());

    public virtual void Unload() => View = null;

    protected virtual bool IsValid() => View.IsAlive();

    /// Makes or finds the view, when there is none.
    protected virtual Node? Obtain<T>() where T : class => null;
}
