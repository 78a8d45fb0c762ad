namespace Wendlow;

/// A press of the roll button is one round. Whoever has earned it can hold the button, and the rounds go on by themselves.
partial class HomeViewController
{
    const float AutoRollPause = 1;

    /// Seconds: a press so soon after the first is a double click.
    const float DoubleClick = 0.6f;

    bool _autoRolling;

    /// When she last asked for rounds, or for their end. A second click soon afterwards belongs to that one.
    double _decidedAt;

    /// Watches for the long press that switches it on, and then for the click that switches it off.
    public async Task AutoRollInputTask(CancellationToken token)
    {
        if (_economy.AmountOf(Items.AutoRollUnlock) < 1)
            return;
        var view = View;
        await view.RollDiceButton.LongPress.OnLongPressAsync(token).Quiet();
        if (token.IsCancellationRequested)
            return;
        view.StartAutoRoll();
        _autoRolling = true;
        _early = null;
        await Task.WhenAny(view.AutoRollCancelButton.OnClickAsync(token), view.RollDiceButton.OnClickAsync(token));
        view.StopAutoRoll();
        _autoRolling = false;
        _decidedAt = Game.RealTime;
    }

    /// A tutorial or a journey that waits for the next pass ends it too.
    public async Task AutoRollDice(CancellationToken token)
    {
        while (_autoRolling && !IsLed && !HasWish && await PlayRound(token))
            await Game.Seconds(AutoRollPause, token);
    }

    async Task Roll(CancellationToken token)
    {
        _early = null;
        // The press came just before a lesson began to wait for this button, or the step would be done by now. Its bubble would stay over the whole round.
        if (IsLed && Stack.FlowPath.CurrentStep.Name == ActionNames.RollDice)
            return;
        var view = View;
        using var rolling = CancellationTokenSource.CreateLinkedTokenSource(token);
        var input = AutoRollInputTask(rolling.Token);
        _decidedAt = Game.RealTime;
        view.ShowRolling();
        try
        {
            if (!await PlayRound(token))
            {
                _early = null;
                view.ShakeRollButton();
            }
            await AutoRollDice(token);
        }
        finally
        {
            _autoRolling = false;
            rolling.Cancel();
            await input;
        }
    }
}
