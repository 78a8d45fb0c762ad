/*
 * Loads a view-making function by its asset reference, runs it and places the result below the
 * tagged parent. `Fetch` comes in through `GetViewAsync`, which keeps the view for later requests.
 */
namespace Vistrel;

/// Makes the view of a template that is loaded only when it is needed.
public sealed class AddressablesViewLoader(AssetReference assetReference, string parentTag = ViewLoader.ScreensTag, bool destroyAfterUse = false)
    : TemplateViewLoader(destroyAfterUse)
{
    public override bool PreferAsyncLoad => true;

    public override async Task<T?> GetViewAsync<T>(CancellationToken token) where T : class
    {
        if (!IsValid())
            View = await Make();
        return View?.Find<T>();
    }

    public override void Unload()
    {
        // Comes before `base.Unload`, which destroys the view and clears `View`, leaving nothing
        // to release.
        AddressablesManager.Release(View);
        AddressablesManager.ReleaseAsset(assetReference);
        base.Unload();
    }

    protected override Node? Obtain<T>()
    {
        // Reached only without a live view; once `GetViewAsync` has made one, `GetView` returns
        // it.
        Log.Error("AddressablesViewLoader: GetView<T> should be called with async method instead.");
        return null;
    }

    async Task<Node?> Make()
    {
        if (await AddressablesManager.LoadAsset<Func<Node>>(assetReference) is { } make)
            return Place(make(), parentTag);
        Log.Error("AddressablesViewLoader: Asset not found with key " + assetReference.RuntimeKey);
        return null;
    }
}
