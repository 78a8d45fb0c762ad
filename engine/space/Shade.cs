namespace Engine;

/// The soft shade on the ground under a thing that moves. What stands still is shaded by the `HeightMap`.
public sealed class Shade : Node3D
{
    float _radius;

    public float Radius { get => _radius; set => Paint(ref _radius, value); }

    private protected override void ShownChanged() => Stage.Show(this, Shown);
}
