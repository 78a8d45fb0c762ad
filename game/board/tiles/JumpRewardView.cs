/*
 * Plays a jump's reward as a label that pops up, rises and fades, beside a burst of notes that is
 * later pulled back, then switches itself off until it is shown again.
 */
namespace Wendlow;

/// What a hop brings: a few notes whirl up and are drawn back to the tile, while the amount rises over it.
sealed class JumpRewardView : Node3D
{
    const float Appearing = 0.2f, Lasting = 0.8f, Fading = 0.2f, Attraction = 1.41f, Room = 200;

    static readonly Burst Notes = Bursts.Money with
    {
        Count = 3,
        Life = (0.9f, 1.3f),
        Size = (16, 22),
        Speed = (90, 150),
        Spread = 150,
        Gravity = 40,
        Drag = 2
    };

    readonly Label _amount = new() { Style = Fonts.Number.At(36).In(SKColors.White, Hues.Ink), Anchor = Anchor.Center };
    readonly Particles _cash = new(Notes) { Anchor = Anchor.Center };
    Tween? _attracting;

    public JumpRewardView()
    {
        var place = new Node2D { Size = new(Room), Children = [_cash, _amount] };
        _cash.Pull = place;
        Add(new Panel3D(place));
    }

    public void Show(int? amount)
    {
        Active = true;
        _amount.Text = amount == null ? "" : $"+{amount.Value.GetPrettyNumber()}";
        _amount.StopMoves();
        _amount.Scale = Vector2.Zero;
        _amount.Alpha = 1;
        _amount.Shift = Vector2.Zero;
        _amount.ScaleTo(1, Appearing, Ease.OutBack);
        _amount.ShiftTo(new(0, 70), Lasting);
        _amount.FadeTo(0, Fading, delay: Lasting - Fading);

        _cash.PullStrength = 0;
        _cash.Play();
        // An earlier tween left running would go on setting the pull and would switch the node off
        // in the middle of this showing.
        _attracting?.Stop();
        // The notes fly free for 0.705 s, then the pull grows to 1 over as long again. The amount
        // has faded by 0.8 s, so the node can go after that.
        _attracting = new Tween(this, 0, 1, Attraction / 2, pull => _cash.PullStrength = pull, Ease.Linear, delay: Attraction / 2).Then(() => Active = false);
    }
}
