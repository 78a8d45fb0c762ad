/*
 * Closes a round of the flag game by showing the IQ and paying out a win. ResultView drives it: it
 * works out the amounts, lets Show fill and measure the panel, opens the card, waits in WonFlow or
 * FailedFlow and then hides the node again. Show leaves the items and their place in fields from
 * which WonFlow pays, so it has to run first.
 */
namespace Wendlow;

/// The end of a flag game: the IQ, and what it pays if she has won.
public sealed class PinGameResultView : Node2D
{
    const float Seconds = 0.2f;

    static readonly ITriggerEffect FanfareSFX = new PlayAudioTriggerEffect("Fanfare");

    readonly Label _iqText = new() { Style = Fonts.Title.At(150) };
    readonly Row _rewardRow = new(Gaps.M) { Justify = Align.Center };
    readonly PushButton _claimButton = new(Terms.Get("Claim")) { Shortcuts = [Key.Escape] };
    readonly Popup _panel;
    readonly EconomyItemQuantityViewPool _rewardPool;
    readonly BoolStateChanger _resultStateChanger;
    IReadOnlyList<IEconomyItem> _reward = [];
    Vector3 _rewardPlace;

    public PinGameResultView(ItemVisualsHandle rewardLooks)
    {
        Active = false;
        _rewardPool = new(_rewardRow, () => ItemTemplates.Reward(rewardLooks));
        var brain = new Image(Picture.Shipped("brain")) { DieCut = true, Size = new(170) };
        var score = new Row(Gaps.M)
        {
            Justify = Align.Center,
            Children = [brain, new Label { Text = Terms.Get("PinGame/Iq"), Style = Fonts.Title }, _iqText],
        };
        var won = new Column(Gaps.M) { Children = [Line("PinGame/Won", Fonts.Heading), _rewardRow, _claimButton] };
        var failed = new Column(Gaps.M) { Children = [Line("PinGame/Failed", Fonts.Heading), Line("Onboarding/Continue", Fonts.Small)] };
        _panel = Add(new Popup(Terms.Get("PinGame/Title"), width: 860) { Children = [score, won, failed], Close = { Active = false } });
        // The two columns get opposite features, so one SetState(won) swaps them.
        _resultStateChanger = new(new StateSwitcherFeatures(won, false, true), new StateSwitcherFeatures(failed, true, false));
    }

    /// Sets the amounts of `reward` by the IQ, and gives it to her if she has won. Ends when she has clicked it away.
    public async Task ResultView(bool won, int iq, IReadOnlyList<IEconomyItem> reward)
    {
        var multiplier = FirebaseManager.GetRemoteConfigFloatValue("pin_game_iq_to_cash_reward_multiplier", valid: value => value > 0);
        // Writes into the items themselves, before Show hands them to the pool and WonFlow pays
        // them. With a multiplier of 0.5, an IQ of 130 and a scale of 2 an item gets 130. Halves
        // go to the even neighbour: 2.5 becomes 2.
        foreach (var item in reward)
            item.Amount = (int)MathF.Round(multiplier * iq * Wallet.Economy.GetProgressItemFactoryScale(item.TypeName));
        Show(won, iq, reward);
        FanfareSFX.Trigger();
        // Shrunk only now, because Show needs the card at full size to measure the row.
        _panel.Card.Scale = Vector2.Zero;
        _panel.Card.ScaleTo(1, Seconds);
        await (won ? WonFlow(Game.RunToken) : FailedFlow(Game.RunToken));
        await _panel.Card.ScaleTo(0, Seconds).Ended;
        Active = false;
    }

    public void Show(bool won, int iq, IReadOnlyList<IEconomyItem> reward)
    {
        Active = true;
        _reward = reward;
        _resultStateChanger.SetState(won);
        _rewardPool.Init(reward);
        _iqText.Text = $"{iq}";
        _panel.Card.Scale = Vector2.One;
        LayoutNow();
        // Read after LayoutNow, when the new items have moved the row to its final place.
        _rewardPlace = _rewardRow.WorldPosition;
    }

    /// The prize is hers at once; the click only lets it fly.
    public async Task WonFlow(CancellationToken token)
    {
        // Claimed() is called while the arguments are gathered, so the button is already being
        // listened to when the giving starts.
        await WendlowManager.GiveEconomyRewardsSafely(_reward, "Pin game reward", token, _rewardPlace, after: Claimed());
        // Lasts as long as the shrinking of the row, which Claimed starts without waiting for it.
        await Flow.SkippableDelay(Seconds, token);

        async Task Claimed()
        {
            await _claimButton.OnClickAsync(token);
            _rewardRow.ScaleTo(0, Seconds);
        }
    }

    public Task FailedFlow(CancellationToken token) => Game.Until(() => Pointer.WentDown || Keys.GoOn || Keys.Back, token);

    static Label Line(string term, TextStyle style) => new() { Text = Terms.Get(term), Style = style, Align = Align.Center, Wrap = true };
}
