/*
 * Checks the geometry that MeshBuilder and DieCut produce, without drawing it. Bodies are lists of
 * corners in which three in a row form a triangle, so the tests walk them in threes and use cross
 * products for facing and area. Others count the meshes a wide body is cut into, and probe the
 * outline of a die cut at chosen points.
 */
namespace Tests;

public class BodyTests
{
    /// <summary>
    /// A disc with a hole, so that inner walls are tested as well, whose outward side faces the
    /// middle.
    /// </summary>
    static readonly Shape Ring = Shape.Disc(1).Without(Shape.Disc(0.5f));
    static readonly Cell[] Faces = new Cell[6];

    public static TheoryData<string, MeshBuilder> Bodies => new()
    {
        { "slab", new MeshBuilder().Slab(Ring, 0, 0.4f, 0.05f, SKColors.White, SKColors.Gray, SKColors.Brown) },
        { "coin", new MeshBuilder().Slab(Shape.Rounded(1, 1, 0.5f), 0, 0.1f, 0.01f, SKColors.White, SKColors.Gray) },
        { "standing", new MeshBuilder().Slab(Ring, 0, 0.4f, 0.05f, SKColors.White, SKColors.Gray).Upright() },
        { "turned", new MeshBuilder().Turned(12, SKColors.White, new(0.5f, 0), new(0.4f, 1), new(0, 1.1f)) },
        { "die", new MeshBuilder().Cube(1, 0.2f, Faces) },
        { "mirrored", new MeshBuilder().Add(new MeshBuilder().Cube(1, 0.2f, Faces), Matrix4x4.CreateScale(-1, 1, 2)) },
    };

    [Theory]
    [MemberData(nameof(Bodies))]
    public void Every_triangle_looks_outward(string name, MeshBuilder body)
    {
        for (var i = 0; i < body.Corners.Count; i += 3)
        {
            var a = body.Corners[i];
            var b = body.Corners[i + 1];
            var c = body.Corners[i + 2];
            // The cross product follows the winding and must point to the same side as the sum of
            // the corner normals.
            var side = Vector3.Cross(b.Place - a.Place, c.Place - a.Place);
            // Triangles with hardly any area have no usable direction and are skipped.
            if (side.Length() > 1e-6f)
                Assert.True(Vector3.Dot(side, a.Normal + b.Normal + c.Normal) > 0, $"{name}, triangle {i / 3}");
        }
    }

    [Fact]
    public void The_top_of_a_slab_meets_its_round_edge_also_at_corners_that_are_narrower()
    {
        var body = new MeshBuilder().Slab(Shape.Rounded(1, 1, 0.02f), 0, 0.2f, 0.05f, SKColors.White, SKColors.Gray);
        // From above neither a gap nor anything twice is seen.
        var seen = body.Corners.Chunk(3).Sum(it => Vector3.Cross(it[1].Place - it[0].Place, it[2].Place - it[0].Place).Y / 2);
        // Upward triangles count positive and downward ones negative, so a closed body would sum
        // to 0. The slab is open below and yields its outline's area, nearly 1, as corners of
        // radius 0.02 cut off only about 0.0003.
        Assert.Equal(1, seen, 0.003f);
    }

    [Fact]
    public void A_wide_body_is_cut_into_squares_and_what_follows_the_viewer_stays_whole()
    {
        var stone = new MeshBuilder().Slab(Shape.Disc(0.2f), 0, 0.1f, 0, SKColors.White, SKColors.Gray);
        var body = new MeshBuilder().Slab(Shape.Rectangle(-9, -9, 9, 9), -1, 0, 0, SKColors.White, SKColors.Gray);
        // The stones at 0.1 and 3.9 share a square of 4. With a radius of 0.2 they reach from -0.1
        // to 4.1, which is 4.2 wide, since no stone is cut at the edge.
        foreach (var x in (ReadOnlySpan<float>)[-8, 0.1f, 3.9f, 7])
            body.Add(stone, new Vector3(x, 0, 1), 0, Follow.Disc);
        var meshes = body.BuildSquares(4);
        Assert.Equal(body.Corners.Count / 3, meshes.Sum(mesh => mesh.Triangles));
        // The ground is one mesh, and each square with stones another: two stones share one, the others lie alone.
        Assert.Equal([0.4f, 0.4f, 4.2f, 18], meshes.Select(mesh => MathF.Round(mesh.Max.X - mesh.Min.X, 1)).Order());
    }

    [Fact]
    public void A_die_cut_is_one_piece_with_a_border_and_only_large_holes()
    {
        var drawing = new Drawing(100, 100, canvas =>
        {
            // The ring's ink reaches from radius 20 to 40. A border of 4 widens it to 44 outside,
            // 88 across, and leaves a hole of 16 inside.
            using var ink = new SKPaint { IsStroke = true, StrokeWidth = 20 };
            canvas.DrawCircle(50, 50, 30, ink);
            ink.IsStroke = false;
            // A speck apart from the ring, which the cut must leave out to stay one piece.
            canvas.DrawRect(95, 95, 2, 2, ink);
        });

        var cut = DieCut.Of(drawing, border: 4);

        Assert.InRange(cut.Size.X, 86, 90);
        Assert.True(cut.Outline.Contains(new(50, 20)));
        Assert.False(cut.Outline.Contains(new(50, 50)));
        Assert.False(cut.Outline.Contains(new(95, 95)));
    }
}
