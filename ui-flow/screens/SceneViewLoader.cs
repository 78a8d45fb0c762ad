namespace Vistrel;

/// Opens a whole scene for the view that stands in it.
public sealed class SceneViewLoader(
    string sceneName, bool unloadAfterUse = false, bool replaceCurrentScene = false, bool setAsActiveScene = false) : ViewLoader
{
    public override bool UnloadAfterUse => unloadAfterUse;
    public override bool PreferAsyncLoad => true;

    public override async Task<T?> GetViewAsync<T>(CancellationToken token) where T : class
    {
        if (!IsValid())
        {
            var scene = Scene.Named(sceneName) ?? await Scene.Open(sceneName, replaceCurrentScene);
            if (setAsActiveScene)
                Scene.Current = scene;
            View = scene.Find<T>() as Node;
        }
        return View?.Find<T>();
    }

    public override void Unload()
    {
        Scene.Named(sceneName)?.Close().Forget();
        base.Unload();
    }

    /// Without waiting there is only a view when the scene is open. If it is not, it opens for the next time.
    protected override Node? Obtain<T>()
    {
        var request = GetViewAsync<T>(default);
        request.Forget();
        return request.IsCompletedSuccessfully ? View : null;
    }
}
