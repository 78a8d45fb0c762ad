namespace Engine;

/// A piece of interface that has its place in the scene: a name plate, a bubble, sparks. It lies over the scene and is never hidden by what stands before it.
public sealed class Panel3D : Node3D
{
    public Panel3D(Node2D content)
    {
        Content = Add(content);
        content.Anchor = Anchor.Center;
    }

    public Node2D Content { get; }

    /// Grows when the camera comes near, like everything round it. At its own size 100 units of the canvas are one of the scene.
    public bool Grows { get; set; } = true;

    protected override void Arranged()
    {
        var camera = Camera.Main;
        var place = WorldPosition;
        var seen = camera?.ToCanvas(place);
        Content.Active = seen != null;
        if (seen == null)
            return;
        Content.Shift = seen.Value;
        var beside = camera!.ToCanvas(place + Vector3.Transform(Vector3.UnitX, camera.WorldRotation));
        if (Grows && beside != null)
            Content.Scale = new(Vector2.Distance(seen.Value, beside.Value) / Canvas.PerWorldUnit);
    }
}
