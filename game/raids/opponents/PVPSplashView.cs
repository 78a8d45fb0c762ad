/*
 * Shows both players' faces and names around a "versus" label over a covered screen. The
 * constructor builds the two sides and the clips that bring them in and fade them out; Init only
 * fills in the faces and names.
 */
namespace Wendlow;

/// The raider and her opponent, face to face.
public sealed class PVPSplashView : AnimationView
{
    const float Sliding = 0.45f, Fading = 0.3f, Aside = 900;

    readonly ProfileIconItemView _playerProfile = new() { Size = new(300) }, _opponentProfile = new() { Size = new(300), IsLocalUser = false };
    readonly Label _playerName = NameLabel(), _opponentName = NameLabel();

    public PVPSplashView()
    {
        Layer = Layers.Toasts;
        // The two offsets mirror each other through the centre of the screen.
        var player = Side(_playerProfile, _playerName, new(-250, 260));
        var opponent = Side(_opponentProfile, _opponentName, new(250, -260));
        var versus = new Label { Text = Terms.Get("AttackView/Versus"), Style = Fonts.Prize.At(150), Anchor = Anchor.Center };
        Children = [new Cover(), new Rays { Anchor = Anchor.Center, Size = new(900) }, player, opponent, versus];
        // Shift carries the slide and ends at 0, so each side comes to rest at its Offset. Alpha
        // is full after 0.3 seconds, while the sides still move until 0.45.
        ShowClip = new Clip("Show", Sliding)
            .Track(0, Fading, alpha => Alpha = alpha, 0, 1, Ease.Linear)
            .Track(0, Sliding, x => player.Shift = new(x, 0), -Aside, 0, Ease.OutBack)
            .Track(0, Sliding, x => opponent.Shift = new(x, 0), Aside, 0, Ease.OutBack)
            .Track(0, Sliding, size => versus.Scale = new(size), 0, 1, Ease.OutBack);
        HideClip = new Clip("Hide", Fading).Track(0, Fading, alpha => Alpha = alpha, 1, 0, Ease.Linear);
    }

    public void Init(ProfileData player, WendlowEventUserData opponent)
    {
        _playerProfile.Setup(player, isLocalUser: true);
        // An opponent without profile data gets an empty profile, and one without a name an empty
        // label.
        _opponentProfile.Setup(opponent.ProfileData ?? new(), isLocalUser: false);
        _playerName.Text = WendlowUserDataManager.UserName ?? "";
        _opponentName.Text = opponent.Username ?? "";
    }

    static Label NameLabel() => new() { Style = Fonts.Heading.On(Hues.Night), Align = Align.Center, Width = 500 };

    static Column Side(Node2D face, Label name, Vector2 place) =>
        new(Gaps.S) { Anchor = Anchor.Center, Offset = place, Align = Align.Center, Children = [face, name] };
}
