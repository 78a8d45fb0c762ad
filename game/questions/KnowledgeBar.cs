/*
 * Shows an amount of knowledge against the goal of the tier it falls in. Init must come first,
 * since it stores the config that Show reads; Fly then animates a gain and counts on from the
 * amount last shown.
 */
namespace Wendlow;

/// How well the player knows the city, up to the next level.
public sealed class KnowledgeBar : Node2D
{
    readonly Bar _bar = new() { Dark = true, Height = 40, Anchor = Anchor.FillAcross, Margins = new(30, 0, 0, 0) };
    readonly Image _cap = new(Icons.Knowledge) { DieCut = true, Solid = false, Anchor = Anchor.Left, Size = new(76) };
    CityKnowledgeConfig? _knowledge;
    int _amount;

    public KnowledgeBar()
    {
        Size = new(460, 76);
        Children = [_bar, _cap];
    }

    public void Init(CityKnowledgeConfig knowledge, int amount)
    {
        _knowledge = knowledge;
        Show(amount);
    }

    /// Something learned flies from there to the bar, which then counts to the new amount.
    public async Task Fly(Node2D from, int amount)
    {
        var flying = new Image(Icons.Knowledge) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(110), Layer = 1 };
        Add(flying);
        // The icon is laid out before it is moved to the source, so that its centre anchor does
        // not decide where the flight begins.
        flying.LayoutNow();
        flying.WorldPosition = from.WorldPosition;
        flying.Scale = Vector2.Zero;
        flying.ScaleTo(1, 0.2f, Ease.OutBack);
        await flying.MoveTo(_cap.WorldPosition, 0.5f, Ease.InOutSine, delay: 0.15f).Ended;
        flying.Destroy();
        _cap.Punch(0.3f, 0.4f);
        // Not awaited, so the task ends while the number still counts. Show stores each step in
        // _amount, where a further gain picks up.
        this.CountTo(_amount, amount, 0.3f, it => Show((int)it));
    }

    void Show(int amount)
    {
        _amount = amount;
        // Looked up for each counted amount, so the goal can change in the middle of a count.
        var goal = (int)_knowledge!.TierGoal(_knowledge.CurrentTierIndex(amount));
        _bar.Value = (float)amount / goal;
        _bar.Text = $"{amount:N0}/{goal:N0}";
    }
}
