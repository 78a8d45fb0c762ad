namespace Vistrel;

/// Makes the view below the node with the tag, or at the top of the current scene.
public sealed class PrefabViewLoader(Func<Node> make, string parentTag = "", bool destroyAfterUse = false) : ViewLoader
{
    public override bool UnloadAfterUse => destroyAfterUse;

    public override void Unload()
    {
        View?.Destroy();
        base.Unload();
    }

    protected override Node Obtain<T>()
    {
        var parent = parentTag == "" ? null : Scene.Tagged(parentTag);
        if (parent == null && parentTag != "")
            Log.Error("PrefabViewLoader: Parent not found with tag " + parentTag);
        return (parent ?? Scene.Current).Add(make());
    }
}
