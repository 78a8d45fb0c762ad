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

    /// Below the node with the tag. Without such a node it is a mistake, and the view goes to the top of the current scene.
    protected Node Place(Node view, string parentTag)
    {
        var parent = parentTag == "" ? null : Scene.Tagged(parentTag);
        if (parent == null && parentTag == ScreensTag)
            parent = NameScreensParent();
        if (parent == null)
            Log.Error($"{GetType().Name}: Parent not found with tag {parentTag}");
        return (parent ?? Scene.Current).Add(view);
    }

    /// The scene of the first screen takes all later ones too, so that they do not leave with a scene that was current for a while.
    static Scene NameScreensParent()
    {
        Scene.Current.Tag = ScreensTag;
        return Scene.Current;
    }
}
