namespace Wendlow;

/// A team of cyclists on a country road.
sealed class PelotonPicture : EventScenery
{
    static readonly string[] Riders = ["man-biking-dark", "woman-biking-light", "man-biking-medium", "woman-biking-medium-dark"];

    /// All sizes go by that of a rider.
    public PelotonPicture(float rider) : base(Hues.Board, groundHeight: 0.45f * rider)
    {
        Sky = Hues.Go.Pale(0.7f);
        Mask = true;
        Put("evergreen-tree", 0.08f, 0.4f * rider, 1.1f * rider);
        Put("deciduous-tree", 0.56f, 0.4f * rider, 1.1f * rider);
        Put("triangular-flag", 0.93f, 0.3f * rider, 0.8f * rider);
        foreach (var (i, name) in Riders.Index())
            Put(name, 0.15f + 0.2f * i, (i % 2 == 0 ? 0.2f : 0.05f) * rider, rider, mirrored: true);
    }
}
