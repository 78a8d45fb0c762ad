namespace Vistrel;

/// Base of the loaders that make their view themselves, and so destroy it when it is given back.
public abstract class TemplateViewLoader(bool destroyAfterUse) : ViewLoader
{
    public override bool UnloadAfterUse => destroyAfterUse;

    public override void Unload()
    {
        View?.Destroy();
        base.Unload();
    }

    /// Below the node with the tag; without a tag, or without such a node, at the top of the current scene.
    protected Node Place(Node view, string parentTag)
    {
        var parent = parentTag == "" ? null : Scene.Tagged(parentTag);
        if (parent == null && parentTag != "")
            Log.Error($"{GetType().Name}: Parent not found with tag {parentTag}");
        return (parent ?? Scene.Current).Add(view);
    }
}
