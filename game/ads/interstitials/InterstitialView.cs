/*
 * Builds the popup shown round an interstitial: rewards in a row over a shine, and one of two
 * texts. It decides nothing itself; InterstitialViewController fills QuantityViewPool and switches
 * RewardStateChanger from false to true when the reward is given.
 */
namespace Wendlow;

/// Announces a short break and what the player gets for it: dull before, bright afterwards.
public sealed class InterstitialView : DOTweenViewPopupAnimation
{
    public InterstitialView(ItemVisualsHandle rewardVisuals)
    {
        var shine = new Rays { Anchor = Anchor.Center, Size = new(560), Tone = Hues.Gold };
        var rewards = new Row { Justify = Align.Center, Anchor = Anchor.Center, Scale = new(1.4f) };
        var before = new Label { Text = Terms.Get("Interstitial/Before"), Style = Fonts.Body, Align = Align.Center };
        var after = new Label { Text = Terms.Get("Interstitial/After"), Style = Fonts.Body, Align = Align.Center };
        QuantityViewPool = new(rewards, () => ItemTemplates.Reward(rewardVisuals));
        // In each switcher the first value belongs to false, the second to true: the rewards go
        // from half to full alpha.
        RewardStateChanger = new(
            new SetCanvasGroupAlphaStateSwitcher(rewards, 0.5f, 1),
            new SetEnabledStateSwitcher(shine, false, true),
            new SetEnabledStateSwitcher(before, true, false),
            new SetEnabledStateSwitcher(after, false, true));
        RewardStateChanger.SetState(false, force: true);
        Popup = new(Terms.Get("Interstitial/Title"), width: 860) { Children = [new Node2D { Height = 380, Children = [shine, rewards] }, before, after] };
        // The controller closes the popup at the end of its push.
        Popup.Close.Active = false;
    }

    public EconomyItemQuantityViewPool QuantityViewPool { get; }
    public BoolStateChanger RewardStateChanger { get; }
}
