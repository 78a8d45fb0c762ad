/*
 * Shows one opponent as a row of face, name and raid button, and keeps the user given to Init so
 * that whoever handles the buttons can read from User whom the row stands for.
 */
namespace Wendlow;

/// Somebody with whom the player has a score to settle.
public sealed class ChangeOpponentItemView : Hollow
{
    readonly ProfileIconItemView _face = new() { Size = new(112), IsLocalUser = false, Button = new() { Anchor = Anchor.Fill } };
    readonly Label _playerName = new() { Style = Fonts.Label, Grow = 1 };

    public ChangeOpponentItemView() => Children = [new Row(Gaps.S) { Children = [_face, _playerName, AttackButton] }];

    public Button FaceButton => _face.Button!;
    public PushButton AttackButton { get; } = new(Terms.Get("AttackView/Raid"), Hues.Alert) { Size = new(220, Sizes.SmallButton) };
    public WendlowUserData? User { get; private set; }

    public void Init(WendlowUserData? player)
    {
        // Without a player the row keeps its former name, face and User.
        if (player == null)
            return;
        User = player;
        _playerName.ShowName(player);
        _face.ShowFace(player);
    }
}
