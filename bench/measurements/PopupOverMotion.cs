namespace Bench.Measurements;

/// A popup whose background moves on, as the board does.
sealed class PopupOverMotion : FrameMeasurement
{
    readonly Image _coin = new(Icons.Cash) { Anchor = Anchor.Center, Size = new(80) };

    public override string Name => "popup over motion";

    protected override Node2D Build() => new Node2D { Children = [new Table(), _coin, new Popup("Settings") { Children = [new PushButton("Claim")] }] };

    protected override void Before(int frame, GameLoop loop) => _coin.Shift = new(frame % 400, 0);
}
