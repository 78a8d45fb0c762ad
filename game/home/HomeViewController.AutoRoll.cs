namespace Wendlow;

/// A press of the roll button is one round. Whoever has earned it can hold the button, and the rounds go on by themselves.
partial class HomeViewController
{
    /// Milliseconds between two rounds.
    const int AutoRollPause = 1000;

    bool _autoRolling;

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
        await Task.WhenAny(view.AutoRollCancelButton.OnClickAsync(token), view.RollDiceButton.OnClickAsync(token));
        view.StopAutoRoll();
        _autoRolling = false;
    }

    /// A tutorial or a journey that waits for the next pass ends it too.
    public async Task AutoRollDice(CancellationToken token)
    {
        while (_autoRolling && !IsLed && !HasWish && await PlayRound(token))
            await Game.Delay(AutoRollPause, token);
    }

    async Task Roll(CancellationToken token)
    {
        var view = View;
        using var rolling = CancellationTokenSource.CreateLinkedTokenSource(token);
        var input = AutoRollInputTask(rolling.Token);
        view.ShowRolling();
        try
        {
            if (!await PlayRound(token))
                view.ShakeRollButton();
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
