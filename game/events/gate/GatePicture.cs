/*
 * Lays out a fixed scene whose sizes are shares of the given height, so that it keeps its look in
 * small and large.
 */
namespace Wendlow;

/// Travellers who run for their aeroplane.
sealed class GatePicture : EventScenery
{
    public GatePicture(float height) : base(Hues.Event.Pale(0.35f), groundHeight: 0.24f * height)
    {
        Height = height;
        Dashes = SKColors.White;
        // The first number is independent of the height, the other two grow with it: at a height
        // of 400 they are 252 and 120.
        Put("cloud", 0.14f, 0.63f * height, 0.3f * height);
        Put("cloud", 0.5f, 0.74f * height, 0.2f * height);
        Put("airplane-departure", 0.79f, 0.19f * height, 0.66f * height);
        Put("luggage", 0.1f, 0.11f * height, 0.28f * height);
        Put("man-running-facing-right-medium-dark", 0.27f, 0.1f * height, 0.46f * height);
        Put("woman-running-facing-right", 0.47f, 0.08f * height, 0.54f * height);
    }
}
