namespace Wendlow;

/// The place of a tier's button. It swells when the tier opens, while the button inside keeps its own way of sinking.
public sealed class PassTierItemClaimButton : Node2D
{
    public PassTierItemClaimButton(Button button)
    {
        Size = new(220, Sizes.SmallButton);
        Children = [button];
    }
}
