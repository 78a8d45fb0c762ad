namespace Wendlow;

/// What she clicks while the loop is busy with her last choice. Most buttons look ready then, so the last click counts when the loop listens again:
/// a tab or a way into another screen however long ago that was, the roll button for two seconds.
/// Buttons that pay are never remembered: the second half of a double click would pay once more.
partial class HomeViewController : IFlowStackListener
{
    /// By the real clock: her fingers do not hurry when the game does.
    const float RollIsMeant = 2;

    /// A page or a button, or a feature, whose button may stand for another one by then; when she clicked, and whether that went on from another click.
    (object On, double At, bool Repeats)? _early;

    /// Who has read a popup meanwhile no longer thinks of her click.
    void IFlowStackListener.OnPush(FlowStack stack, IBaseViewController screen) => _early = null;

    /// The second half of a double click was meant for what has closed.
    void IFlowStackListener.OnClose(FlowStack stack, IBaseViewController screen)
    {
        if (_early?.Repeats == true)
            _early = null;
    }

    void Remember(object? clicked) => _early = clicked == null || _autoRolling ? null : (clicked, Game.RealTime, Pointer.Repeats || Keys.Back);

    void RememberRoll() => Remember(Game.RealTime - _decidedAt > DoubleClick ? View.RollDiceButton : null);

    /// What stands round the board leads elsewhere, and so do the corners and the balances.
    void RememberWay(Button button)
    {
        var leadsAway = button == View.PassButton || button.FindAbove<HomeTabView>() != null
            || button.FindAbove<PlayerHUDView>() != null || button.FindAbove<CurrencyHUDView>() != null;
        if (leadsAway && button is not SlabButton { Spends: true } && !FlowActions.AnyWaits)
            Remember(button.FindAbove<HUDButton>()?.GetItem().Feature ?? (object)button);
    }

    void TurnToEarlyPage()
    {
        if (_early?.On is not TabController page)
            return;
        _early = null;
        if (page != CurrentController && !DisableTabChange && !IsLed)
            LeadTo(page);
    }

    async Task WaitForRoll(CancellationToken token)
    {
        var pressed = _early?.On as Button == View.RollDiceButton && Game.RealTime - _early?.At < RollIsMeant && !IsLed
            && CurrentController == HomeViewTabViewController;
        _early = null;
        if (pressed)
            await Game.NextFrame(token);
        else
            do
                await View.RollDiceButton.LongPress.OnPointerDownAsync(token);
            while (Game.RealTime - _decidedAt < DoubleClick);
    }

    /// Clicks it again in the next frame, when its action listens.
    async Task RepeatEarlyWay(CancellationToken token)
    {
        var way = _early?.On is IFeature feature
            ? View.FindAll<HUDButton>().FirstOrDefault(it => it.GetItem().Feature == feature)?.Button : _early?.On as Button;
        if (way == null || way == View.RollDiceButton)
            return;
        _early = null;
        await Game.NextFrame(token);
        if (!IsLed)
            way.Press();
    }
}
