/*
 * Looks up a view-making function by path in a table that these loaders share, and places what it
 * makes below the tagged parent. `Define` has to run before a request for its path can succeed.
 */
namespace Vistrel;

/// Makes the view that is known under a path, for screens whose look is chosen by a text.
public sealed class ResourcesViewLoader(string assetReference, string parentTag = ViewLoader.ScreensTag, bool destroyAfterUse = false)
    : TemplateViewLoader(destroyAfterUse)
{
    static readonly PerRun<Dictionary<string, Func<Node>>> Templates = new(() => []);

    public override bool PreferAsyncLoad => true;

    /// <summary>
    /// A second call for a path replaces the function, but views already made stay.
    /// </summary>
    public static void Define(string path, Func<Node> make) => Templates.Value[path] = make;

    public override Task<T?> GetViewAsync<T>(CancellationToken token) where T : class
    {
        if (!IsValid())
            View = Make();
        return Task.FromResult(View?.Find<T>());
    }

    protected override Node? Obtain<T>()
    {
        Log.Error("ResourcesViewLoader: GetView<T> should be called with async method instead.");
        return null;
    }

    Node? Make()
    {
        if (Templates.Value.TryGetValue(assetReference, out var make))
            return Place(make(), parentTag);
        Log.Error("ResourcesViewLoader: Asset not found with key " + assetReference);
        // `View` stays null, so the next request looks again and finds a path defined meanwhile.
        return null;
    }
}
