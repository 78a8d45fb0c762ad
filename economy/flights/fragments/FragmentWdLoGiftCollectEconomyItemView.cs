namespace Tallymar;

/// The gift of this game: it is heard as it drops in and lands, then while it is unwrapped, and as it opens.
public sealed class FragmentWdLoGiftCollectEconomyItemView(Node2D gift) : FragmentGiftCollectEconomyItemView(gift)
{
    const float DropDuration = 0.4f;

    static readonly (string Sound, float After)[] Sounds = [("GiftAppear", 0), ("GiftImpact", 0.4f), ("GiftOpen", 0.1f), ("GiftJingle", 0.5f)];

    public override Task Collect(float targetDuration, CancellationToken token)
    {
        this.Perform(PlaySounds, token).Forget();
        GiftTransform.Scale = Vector2.Zero;
        GiftTransform.ScaleTo(1, DropDuration, Ease.OutBounce);
        return base.Collect(targetDuration, token);
    }

    static async Task PlaySounds(CancellationToken token)
    {
        foreach (var (sound, after) in Sounds)
        {
            await Game.Seconds(after, token);
            new PlayAudioTriggerEffect(sound).Trigger();
        }
    }
}
