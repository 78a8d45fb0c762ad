namespace Tallymar;

/// A prize that comes wrapped: the gift stands for a moment, and what flies out of it is the prize.
public class FragmentGiftCollectEconomyItemView : FragmentCollectableEconomyItemView
{
    const float ShrinkDuration = 0.25f;

    public FragmentGiftCollectEconomyItemView(Node2D gift)
    {
        GiftTransform = Add(gift);
        RewardTransform = Add(new Node2D { Anchor = Anchor.Center, Children = [Fragments] });
    }

    public Node2D GiftTransform { get; }

    /// All that is hidden until the gift opens.
    public Node2D RewardTransform { get; }

    /// Seconds until it opens, and from then until the wrapping goes.
    public float RewardsDelay { get; init; } = 1;
    public float HideGiftDelay { get; init; } = 1;

    public override void Init(IEconomyItem item)
    {
        RewardTransform.Scale = Vector2.Zero;
        if (AmountText != null)
            RewardTransform.Add(AmountText);
        base.Init(item);
        WriteAmount(item);
    }

    public override async Task Collect(float targetDuration, CancellationToken token)
    {
        await this.Perform(end => Game.Seconds(RewardsDelay, end), token);
        RewardTransform.Scale = Vector2.One;
        ScaleAmount();
        GiftTransform.ScaleTo(0, ShrinkDuration, Ease.InBack, HideGiftDelay);
        await base.Collect(targetDuration, token);
    }
}
