namespace Engine;

/// A place from which the scene is seen while the node is shown. The newest one rules; the camera glides there and back.
public sealed class ViewPoint : Node3D
{
    private protected override void ShownChanged() => Stage.Show(this, Shown);
}
