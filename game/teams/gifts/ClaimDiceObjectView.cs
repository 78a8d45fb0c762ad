namespace Wendlow;

/// A die that a mate has sent.
public sealed class ClaimDiceObjectView : View
{
    readonly Label _playerName = new() { Style = Fonts.Label, Grow = 1 };

    public ClaimDiceObjectView() => Children =
    [
        new Hollow { Children = [new Row(Gaps.M) { Children = [new Image(Icons.Dice) { Size = new(84), DieCut = true }, _playerName, ClaimButton] }] },
    ];

    public Button ClaimButton { get; } = new PushButton(Terms.Get("Collect"), Hues.Info) { Size = new(240, Sizes.SmallButton) };
    public ReceivedItem? ReceivedItem { get; private set; }

    public void Init(ReceivedItem item)
    {
        _playerName.Text = item.Player?.Name ?? item.PlayerName ?? "";
        Log.Info(_playerName.Text);
        ReceivedItem = item;
    }
}
