/*
 * Lays out a popup with a grid of rewards, five to a row, and fills it through a view pool. The
 * pool makes its cells with the reward template, and the grid gets its rewards only when Init
 * runs.
 */
namespace Wendlow;

/// All that a pass can give, a cell for each kind of reward.
public class BasePassContentView : DOTweenViewPopupAnimation
{
    readonly EconomyItemQuantityViewPool _pool;

    public BasePassContentView(ItemVisualsHandle visuals)
    {
        var cells = new Grid { Columns = 5, Gap = new(Gaps.S), Cell = new(164, 190) };
        var hint = new Label { Text = Terms.Get("Passes/ContentHint"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };
        _pool = new(cells, () => ItemTemplates.Reward(visuals));
        Popup = new(Terms.Get("Passes/ContentTitle")) { Children = [hint, new Row { Justify = Align.Center, Children = [cells] }] };
        // BasePassContentViewController turns the back action off, so Escape has to be bound to
        // the button itself.
        CloseButton.Shortcuts = [Key.Escape];
    }

    public Button CloseButton => Popup.Close;

    public void Init(IEnumerable<IEconomyItem> items) => _pool.Init(items);
}
