/*
 * Spends coins from the count kept in `GoCity`, then swaps the old nodes for the mended ones once
 * the dust has played for a while.
 */
namespace Wendlow;

/// Something in the mock-up's city that coins put right, behind a cloud of dust.
public sealed class WendlowTask : Node
{
    const float Dusty = 2;

    public required Particles Dust { get; init; }
    public required Node Button { get; init; }
    public int Cost { get; init; }
    public IReadOnlyList<Node> ObjectsToDisable { get; init; } = [];
    public IReadOnlyList<Node> ObjectsToEnable { get; init; } = [];

    public void Complete()
    {
        // Exactly `Cost` is enough and leaves zero; with less, nothing changes and the button
        // stays.
        if (GoCity.CoinsAmount < Cost)
            return;
        GoCity.CoinsAmount -= Cost;
        Button.Active = false;
        Dust.Active = true;
        Dust.Play();
        Run(async token =>
        {
            // The dust has a head start of two seconds before anything under it changes.
            await Game.Seconds(Dusty, token, Clock.Real);
            foreach (var old in ObjectsToDisable)
                old.Active = false;
            foreach (var mended in ObjectsToEnable)
                mended.Active = true;
        });
    }
}
