namespace Wendlow;

/// Finds where a die can lie: on free lawn, and not hidden behind a card for whoever looks `ahead`. Lengths are widths of a tile.
static class RestingPlace
{
    /// How far from the piece the die likes to lie.
    public const float FromPiece = 1.4f;

    const float Room = 0.32f;

    /// Half of the lawn on which dice come to rest.
    static readonly Vector2 Lawn = BoardPlan.City - new Vector2(1.05f), OvalLawn = BoardPlan.Destination - new Vector2(1.05f);
    const float Grid = 0.15f;

    static readonly Vector2[] Spots =
    [
        .. from x in Steps(Lawn.X)
           from z in Steps(Lawn.Y)
           where Math.Abs(z - BoardPlan.WaterLine) > BoardPlan.WaterReach
           select new Vector2(x, z),
    ];

    /// The free spot nearest to the wanted one. What stands hides a die behind it, a little farther than it is high.
    public static Vector2 Near(Vector2 wanted, Vector2 ahead, IReadOnlyList<Obstacle> standing, bool oval)
    {
        return Spots.Where(place => (!oval || (place / OvalLawn).Length() < 1) && !standing.Any(it => Covers(it, place)))
            .DefaultIfEmpty(wanted).MinBy(place => Vector2.DistanceSquared(place, wanted));

        bool Covers(Obstacle card, Vector2 place)
        {
            var way = place - card.At;
            var behind = Vector2.Dot(way, ahead);
            var beside = Math.Abs(way.X * ahead.Y - way.Y * ahead.X);
            return beside < card.Radius + Room && behind > -card.Radius - Room && behind < Math.Max(card.Radius, card.Height * 1.15f) + Room;
        }
    }

    static IEnumerable<float> Steps(float half) => Enumerable.Range(0, (int)(2 * half / Grid) + 1).Select(i => i * Grid - half);
}
