namespace Vistrel;

/// Opens a whole scene for the view that stands in it.
public sealed class SceneViewLoader(
    string sceneName, bool unloadAfterUse = false, bool replaceCurrentScene = false, bool setAsActiveScene = false) : ViewLoader
{
    public override bool UnloadAfterUse => unloadAfterUse;
    public override bool PreferAsyncLoad => true;

    /// For a screen, which shows the view itself: it may be hidden, and one that was kept leaves the current scene as it is.
    public override async Task<T?> GetViewAsync<T>(CancellationToken token) where T : class
    {
        if (!IsValid())
            View = Search<T>(Scene.Named(sceneName) ?? await Scene.Open(sceneName, replaceCurrentScene), hidden: true);
        return View?.Find<T>();
    }

    /// For what is in use already. Without waiting there is only a view when the scene is open. If it is not, it opens for the next time.
    public override T? GetView<T>() where T : class
    {
        if (Scene.Named(sceneName) is not { } scene)
        {
            OpenFor<T>().Forget();
            return null;
        }
        if (IsValid())
            MakeCurrent(scene);
        else
            View = Search<T>(scene, hidden: false);
        return View?.Find<T>();
    }

    public override void Unload()
    {
        Scene.Named(sceneName)?.Close().Forget();
        base.Unload();
    }

    async Task OpenFor<T>() where T : class => View = Search<T>(await Scene.Open(sceneName, replaceCurrentScene), hidden: false);

    Node? Search<T>(Scene scene, bool hidden) where T : class
    {
        MakeCurrent(scene);
        return scene.Children.FirstOrDefault(root => root is T) ?? scene.Find<T>(hidden) as Node;
    }

    void MakeCurrent(Scene scene)
    {
        if (setAsActiveScene && !replaceCurrentScene)
            Scene.Current = scene;
    }
}
