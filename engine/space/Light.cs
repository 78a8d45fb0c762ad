namespace Engine;

/// The lamp over the scene. It turns with the viewer, so that nobody ever looks at the dark side of the cards.
public sealed class Light : Node3D
{
    SKColor _color = new(0xFFFFF1D2);
    float _strength = 1.03f;

    public SKColor Color { get => _color; set => Paint(ref _color, value); }
    public float Strength { get => _strength; set => Paint(ref _strength, value); }

    private protected override void ShownChanged()
    {
        base.ShownChanged();
        Stage.Show(this, Shown);
    }
}
