namespace Wendlow;

/// What she clicks while the loop is busy with her last choice. Most buttons look ready then, so whatever came shortly before the next pass counts in it.
partial class HomeViewController : IFlowStackListener
{
    /// Seconds, by the real clock: her fingers do not hurry when the game does.
    const float EarlyClick = 2;

    /// When she last pressed the roll button.
    double? _pressedEarlyAt;

    /// Where she has asked to go.
    TabController? _nextPage;

    /// The way into another screen that she clicked last.
    (Button Button, double At)? _earlyDoor;

    /// Who has read a popup meanwhile no longer thinks of her click.
    void IFlowStackListener.OnPush(FlowStack stack, IBaseViewController screen) => ForgetClicks();

    /// A click that came while the popup was leaving was meant for it.
    void IFlowStackListener.OnClose(FlowStack stack, IBaseViewController screen) => ForgetClicks();

    Task WaitForRoll(CancellationToken token)
    {
        var pressed = Game.RealTime - _pressedEarlyAt < EarlyClick && !IsLed && CurrentController == HomeViewTabViewController;
        _pressedEarlyAt = null;
        return pressed ? Game.NextFrame(token) : View.RollDiceButton.LongPress.OnPointerDownAsync(token);
    }

    void RememberPress() => _pressedEarlyAt = Game.RealTime - _decidedAt > DoubleClick && !_autoRolling ? Game.RealTime : null;

    /// Never a button that pays or that changes what stands here: a second click would do it twice.
    void RememberDoor(Button button)
    {
        var isDoor = button is ToolButton || button == PlayerHUD.ExperienceButton || button.Parent is PassportHUDView;
        _earlyDoor = isDoor && !FlowActions.AnyWaits && !_autoRolling ? (button, Game.RealTime) : null;
    }

    /// Clicks it again in the next frame, when its action listens.
    async Task RepeatEarlyDoor(CancellationToken token)
    {
        if (_earlyDoor is not { } door)
            return;
        _earlyDoor = null;
        await Game.NextFrame(token);
        if (Game.RealTime - door.At < EarlyClick && !IsLed)
            door.Button.Press();
    }

    void ForgetClicks() => (_pressedEarlyAt, _nextPage, _earlyDoor) = (null, null, null);
}
