namespace Engine;

/// The air of a scene: what comes from above and from below, and the colour of distance. The newest shown one holds.
public sealed class Sky : Node3D
{
    SKColor _above = new(0xFF9DB1D6), _below = new(0xFF98846E), _haze = new(0xFFBFE2F7);
    float _night, _unit = 1;
    Vector3 _lantern;
    Vector2? _pool;

    public SKColor Above { get => _above; set => Paint(ref _above, value); }
    public SKColor Below { get => _below; set => Paint(ref _below, value); }
    public SKColor Haze { get => _haze; set => Paint(ref _haze, value); }

    /// The length that counts as one for light, cloth and water. The places named here are counted in it, too.
    public float Unit { get => _unit; set => Paint(ref _unit, value); }

    /// At 1 windows and lamps shine.
    public float Night { get => _night; set => Paint(ref _night, value); }

    /// At night this point lights its surroundings.
    public Vector3 Lantern { get => _lantern; set => Paint(ref _lantern, value); }

    /// The lamp is brightest here, in x and z. Without a place of its own its light follows the viewer.
    public Vector2? Pool { get => _pool; set => Paint(ref _pool, value); }

    private protected override void ShownChanged() => Stage.Show(this, Shown);
}
