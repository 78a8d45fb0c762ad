/*
 * Plays a gift's appearance and then hands over to the fragment view it wraps. Init prepares that
 * content and hides it, so it must run before Collect. Collect waits for Unwrap, shows the
 * content, awaits its flight and only then destroys the wrapper, which is the content's parent.
 */
namespace Tallymar;

/// A prize that comes wrapped: the gift lands, waits a moment, and what flies out of it is the prize.
public sealed class FragmentGiftCollectEconomyItemView : BaseEconomyItemView, ICollectableItemView
{
    const int RewardsDelay = 1000;

    /// <summary>
    /// Each wait counts from the sound before it, so they play at 0, 400, 500 and 1000, the last
    /// just as RewardsDelay runs out.
    /// </summary>
    static readonly (string Sound, int After)[] Sounds = [("GiftAppear", 0), ("GiftImpact", 400), ("GiftOpen", 100), ("GiftJingle", 500)];

    readonly FragmentCollectableEconomyItemView _content;
    readonly Image _gift;

    public FragmentGiftCollectEconomyItemView(FragmentCollectableEconomyItemView content, Picture gift)
    {
        Anchor = Anchor.Center;
        _content = content;
        Children = [_gift = new Image(gift) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(300), Scale = default }, content];
    }

    public override IEconomyItem? GetItem() => _content.GetItem();

    public override void Init(IEconomyItem item)
    {
        _content.Init(item);
        _content.Active = false;
    }

    public async Task Collect(float targetDuration, CancellationToken token)
    {
        await Run(Unwrap).Ended.WaitAsync(token);
        _content.Active = true;
        await _content.Collect(targetDuration, token);
        Destroy();
    }

    async Task Unwrap(CancellationToken token)
    {
        PlaySounds(token).Forget();
        _gift.ScaleTo(1, 0.4f, Ease.OutBounce);
        await Game.Delay(RewardsDelay, token);
        // Not awaited, so the gift is still shrinking when the content starts to fly.
        _gift.ScaleTo(0, 0.25f, Ease.InBack);
    }

    static async Task PlaySounds(CancellationToken token)
    {
        foreach (var (sound, after) in Sounds)
        {
            await Game.Delay(after, token);
            new PlayAudioTriggerEffect(sound).Trigger();
        }
    }
}
