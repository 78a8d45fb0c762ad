/*
 * Checks places, lengths and directions along a spline through the corners of a square. A place is
 * given as a share of the whole length, so the expected points follow from the sides of 4: 12 for
 * the open way, 16 for the closed one.
 */
namespace Tests.Motion;

public sealed class SplineTests
{
    static readonly Vector3[] Square = [new(0, 0, 0), new(4, 0, 0), new(4, 0, 4), new(0, 0, 4)];

    static Spline Straight(bool closed) => new(Square.Select(place => new SplineKnot(place)), closed);

    /// <summary>
    /// Half of the open way is 6: one side of 4 and 2 of the next, which gives (4, 2).
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0, 0)]
    [InlineData(false, 0.5f, 4, 2)]
    [InlineData(false, 1, 0, 4)]
    [InlineData(true, 0.125f, 2, 0)]
    [InlineData(true, 0.875f, 0, 2)]
    [InlineData(true, 1, 0, 0)]
    public void Places_lie_evenly_along_the_way(bool closed, float t, float x, float z) =>
        Assert.True(Vector3.Distance(new(x, 0, z), Straight(closed).Place(t)) < 0.03f);

    [Fact]
    public void A_moved_knot_changes_the_way()
    {
        var way = Straight(closed: false);
        Assert.Equal(12, way.Length, 0.01);
        Assert.Equal(1 / 3f, way.PlaceOf(1), 0.001);
        // The last leg keeps its length of 4 but now points along z, so the direction must be
        // measured anew.
        way[3] = new(new(4, 0, 8));
        Assert.Equal(12, way.Length, 0.01);
        Assert.True(Vector3.Distance(Vector3.UnitZ, way.Direction(1)) < 0.01f);
    }

    [Fact]
    public void A_round_way_passes_its_points_and_turns_softly()
    {
        var way = Spline.Through(Square, closed: true);
        for (var i = 0; i < 4; i++)
        {
            var t = way.PlaceOf(i);
            Assert.True(Vector3.Distance(Square[i], way.Place(t)) < 0.01f);
            // Compares the directions just before and after a knot; the remainder wraps the first
            // knot round to the end.
            Assert.True(Vector3.Dot(way.Direction((t + 0.999f) % 1), way.Direction(t + 0.001f)) > 0.99f);
        }
    }
}
