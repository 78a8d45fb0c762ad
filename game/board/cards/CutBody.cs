namespace Wendlow;

/// A body of card with what is printed on it.
sealed record CutBody(Mesh Mesh, SceneTexture Texture, Vector2 Size, Lazy<MeshBuilder> Flat) : IDisposable
{
    /// Fine enough for a card that fills half of a large window.
    const float Density = 270;

    /// The same body in smaller triangles, so that it can be curled.
    public Mesh Fine => field ??= new(() => Flat.Value.Finer());

    public void Dispose()
    {
        Mesh.Dispose();
        Texture.Dispose();
    }

    /// Cut out along the picture's outline, standing on its lower edge, at most so wide and high.
    public static CutBody Standing(Picture picture, Vector2 most, float border, SKColor? rim, EdgeCut? edge)
    {
        // A picture that is broader still becomes less high, or each sheet would have to be huge.
        var widest = Math.Min(most.X, most.Y * 2.2f);
        var atlas = new Atlas(Room(widest), Room(most.Y));
        var (body, width) = new CutoutBuilder(atlas, edge).CutOut(Drawing.Of(picture), most.Y, border, density: Density, rim: rim, widest: widest);
        var standing = new MeshBuilder().Add(body, Matrix4x4.Identity, Follow.Card);
        var mesh = standing.Build();
        return new(mesh, atlas.ToTexture(), new(width, mesh.Max.Y), new(standing));
    }

    /// A playing card that lies with its face up; its back is printed, too.
    public static CutBody Lying(Picture face, Picture? back, Vector2 size, float round, float thick, SKColor paper, CardFinish finish)
    {
        var atlas = new Atlas(Room(size.X) * 2, Room(size.Y));
        var cutouts = new CutoutBuilder(atlas, finish.Edge);
        var body = new Lazy<MeshBuilder>(() => new MeshBuilder()
            .Add(Side(face, finish.PrintScale, finish.PrintRotation), Matrix4x4.CreateTranslation(0, thick / 2, 0))
            .Add(Side(back ?? face, Vector2.One, 0), Matrix4x4.CreateRotationZ(MathF.PI) * Matrix4x4.CreateTranslation(0, thick / 2, 0)));
        return new(atlas.Body(() => body.Value), atlas.ToTexture(), size, body);

        MeshBuilder Side(Picture picture, Vector2 scale, float degrees) => cutouts.Card(size.X, size.Y, round, thick / 2, Density, paper, canvas =>
        {
            var sheet = new SKRect(0, 0, size.X * Density, size.Y * Density);
            var beyond = (Vector2.One / scale - Vector2.One) * size * Density / 2;
            canvas.RotateDegrees(degrees, sheet.MidX, sheet.MidY);
            picture.Print(canvas, SKRect.Inflate(sheet, beyond.X, beyond.Y));
        }, finish.CornerSteps);
    }

    static int Room(float length) => (int)(length * Density) + 10;
}

/// How a card is trimmed, and how the print lies on its face.
readonly record struct CardFinish(EdgeCut? Edge, int CornerSteps, Vector2 PrintScale, float PrintRotation);
