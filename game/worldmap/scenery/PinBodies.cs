namespace Wendlow;

/// The bodies of all pins: for each country a flag on a needle, in colour and faded, and the parts that take the colour of what the city is to the player.
sealed class PinBodies : IDisposable
{
    const int Flag = 176;

    /// The flag is one unit wide; pins are made smaller.
    const float Radius = 0.5f, Thick = 0.05f, Rim = 0.075f;

    static readonly float[] Faded = [0.22f, 0.4f, 0.13f, 0, 0.25f, 0.22f, 0.4f, 0.13f, 0, 0.26f, 0.2f, 0.38f, 0.14f, 0, 0.3f, 0, 0, 0, 1, 0];

    readonly Dictionary<string, (Mesh InColor, Mesh Faded)> _flags = [];

    public PinBodies(IEnumerable<string> countries)
    {
        var atlas = new Atlas(2048, 1024);
        using var faded = SKColorFilter.CreateColorMatrix(Faded);
        foreach (var country in countries.Distinct())
            _flags[country] = (Pin(atlas, country, null), Pin(atlas, country, faded));
        Texture = atlas.ToTexture();
        var disc = new MeshBuilder().Slab(Center(Radius + Rim), -Thick * 1.6f, -Thick / 2, 0.012f, SKColors.White, SKColors.White, rings: 1);
        RimBody = new MeshBuilder().Add(disc.Upright(), Matrix4x4.Identity, Follow.Card).Build();
        Ring = new MeshBuilder().Slab(Shape.Disc(0.3f).Without(Shape.Disc(0.19f)), 0, 0.03f, 0.01f, SKColors.White, SKColors.White, rings: 1).Build();
    }

    public SceneTexture Texture { get; }

    /// Behind the flag, and round its foot. Both are white, to be tinted.
    public Mesh RimBody { get; }
    public Mesh Ring { get; }

    public Mesh this[string country, bool inColor] => inColor ? _flags[country].InColor : _flags[country].Faded;

    public void Dispose()
    {
        Texture.Dispose();
        foreach (var mesh in _flags.Values.SelectMany(flag => new[] { flag.InColor, flag.Faded }).Append(RimBody).Append(Ring))
            mesh.Dispose();
    }

    static Mesh Pin(Atlas atlas, string country, SKColorFilter? filter)
    {
        var cell = atlas.Add(Flag, Flag, CutoutBuilder.Paper, canvas =>
        {
            using var paint = new SKPaint { ColorFilter = filter };
            if (FlagIconUtils.GetFlagSpriteForCountry(country) is not { } picture)
                return;
            canvas.DrawImage(picture.Face, SKRect.Create(Flag * 0.05f, Flag * 0.05f, Flag * 0.9f, Flag * 0.9f),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        });
        var flag = new MeshBuilder().Slab(Center(Radius), -Thick / 2, Thick / 2, 0.012f, SKColors.White, CutoutBuilder.Paper, CutoutBuilder.Core,
            p => cell.At(p.X + 0.5f, 1 - (p.Y - Radius)), rings: 1);
        var pin = flag.Upright().Turned(8, Hues.Hex(0xE9E4D8), new(0, 0), new(0.03f, 0.06f), new(0.03f, Radius * 1.2f));
        return new MeshBuilder().Add(pin, Matrix4x4.Identity, Follow.Card).Build();
    }

    /// So high that half a unit of the needle is seen.
    static Shape Center(float radius) => Shape.Disc(radius, 36).Moved(0, 2 * Radius);
}
