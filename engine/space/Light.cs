namespace Engine;

/// The lamp over the scene. It turns with the viewer, so that nobody ever looks at the dark side of the cards.
public sealed class Light : Node3D
{
    SKColor _color = new(0xFFFFF1D2);
    float _strength = 1.03f, _dim;

    public SKColor Color { get => _color; set => Paint(ref _color, value); }
    public float Strength { get => _strength; set => Paint(ref _strength, value); }

    /// How much darker everything is for now, so that something in front is seen better.
    public float Dim { get => _dim; set => Paint(ref _dim, value); }

    private protected override void ShownChanged() => Stage.Show(this, Shown);
}
