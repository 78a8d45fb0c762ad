/*
 * Tells of a landmark on three stacked cards. `Init` comes before `Continue`, since it fills the
 * cards and resets the index along which `Continue` moves. The controller calls `Continue` when
 * the button is pressed, and closes the view once that returns true.
 */
namespace Wendlow;

/// Three cards on a pile below the landmark: a welcome, three facts, and two more with good wishes. A click anywhere takes the top one off.
public sealed class DialogView : AnimationView
{
    public const int Facts = 5;

    const int Bubbles = 3;
    const float PileHeight = 560, Slide = 0.3f;

    readonly ItemViewPool<DialogTextItemView> _dialogLines;

    public DialogView()
    {
        var pile = new Node2D { Anchor = Anchor.Bottom, Offset = new(0, 3 * Gaps.L), Size = new(Sizes.Popup, PileHeight) };
        var hint = new Label
        {
            Text = Terms.Get("Landmark/Continue"),
            Style = Fonts.Label.In(SKColors.White, Hues.Ink),
            Anchor = Anchor.Bottom,
            Offset = new(0, Gaps.M),
        };
        var talk = new Node2D { Touchable = false, Children = [hint, pile] };
        _dialogLines = new(pile, () => new());
        Children = [ContinueButton, talk];
        // At `part` 1 the hint and the pile are shifted by 1.5 * 560 = 840, at 0 they rest. The
        // button is no child of `talk`, so it stays put.
        Action<float> lower = part => talk.Shift = new(0, -part * 1.5f * PileHeight);
        ShowClip = new Clip("Show", Slide).Track(0, Slide, lower, 1, 0, Ease.OutBack);
        HideClip = new Clip("Hide", Slide).Track(0, Slide, lower, 0, 1, Ease.InCubic);
    }

    public VistrelButton ContinueButton { get; } = new() { Anywhere = true, Shortcuts = [Key.Space, Key.Enter] };
    public int CurrentDialogIndex { get; private set; }
    public bool Completed { get; set; }

    /// <summary>
    /// Reads `lines[0]` to `lines[4]`, so fewer than `Facts` lines throw and further ones are
    /// ignored.
    /// </summary>
    public void Init(IReadOnlyList<string> lines, string name, Picture? figure)
    {
        CurrentDialogIndex = 0;
        var bubbles = _dialogLines.GetItemViews(Bubbles);
        bubbles[0].Init([Terms.Format("Landmark/LandmarkWelcome", name)], [false], isFirstDialog: true, figure);
        bubbles[1].Init([lines[0], lines[1], lines[2]], [true, true, true], isFirstDialog: false, null);
        bubbles[2].Init([lines[3], lines[4], Terms.Get("Landmark/GeneralGoodluck")], [true, true, false], isFirstDialog: false, null);
        foreach (var bubble in bubbles)
            bubble.MoveToIndex(0);
    }

    /// True when there is no further card.
    public async Task<bool> Continue(CancellationToken token)
    {
        var bubbles = _dialogLines.GetItemViews();
        if (CurrentDialogIndex >= bubbles.Count - 1)
            return true;
        // The old card leaves while the next comes, as only the latter is awaited. The index rises
        // before that wait, so a call in the meantime goes on from the new card.
        bubbles[CurrentDialogIndex].Hide(token).Forget();
        await bubbles[++CurrentDialogIndex].Activate(token);
        return false;
    }
}
