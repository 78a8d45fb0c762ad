namespace Wendlow;

public enum MultiplierState
{
    Default,
    Mid,
    Max,
}

/// Beside the roll button: how many dice a throw costs, and how many times it pays.
public sealed class MultiplierItemView : Node2D
{
    public MultiplierItemView()
    {
        Size = new(Sizes.Tool);
        Children = [Button];
        MultiplierStateChanger = new(
            new SetColorStateSwitcher(() => Button.Tone, tone => Button.Tone = tone, Hues.Paper, Hues.Info, Hues.Event) { Duration = 0.15f });
    }

    public PushButton Button { get; } = new("x1", Hues.Paper) { Anchor = Anchor.Fill, Height = Sizes.Tool };
    public StateChanger<MultiplierState> MultiplierStateChanger { get; }

    /// Where the list has no such place, a throw counts once.
    public static int MultiplierAt(int index) => Math.Max(1, WendlowUserDataManager.DiceMultipliers.ElementAtOrDefault(index));

    /// `animate` plays no part: the colour changes smoothly whenever the button is in sight.
    public void SetMultiplier(int multiplierIndex, int maxMultiplierIndex, bool animate)
    {
        var state = multiplierIndex == 0 ? MultiplierState.Default : multiplierIndex < maxMultiplierIndex ? MultiplierState.Mid : MultiplierState.Max;
        Button.Text = $"x{MultiplierAt(multiplierIndex)}";
        if (Shown)
            MultiplierStateChanger.SetStateAnimated(state, this);
        else
            MultiplierStateChanger.SetState(state);
    }

    /// Nothing to play: the button grows when `UnlockableView` shows it.
    public void PlayRevealAnim() => Log.Info("Playing reveal anim");

    protected override void Appeared() => Button.Active = true;
}
