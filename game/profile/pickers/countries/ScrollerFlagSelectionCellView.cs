using System.Text.RegularExpressions;

namespace Wendlow;

/// One country: its flag and its name.
public sealed partial class ScrollerFlagSelectionCellView : ScrollerCellView<CountryData>, IClickableItemView
{
    Action<IClickableItemView>? _onClickAction;

    public ScrollerFlagSelectionCellView()
    {
        var check = new CheckMark { Active = false };
        var row = new Row(Gaps.L) { Children = [FlagIconParent, CountryNameText, check] };
        var ground = new Hollow { Padding = new(Gaps.L, 0), Justify = Align.Center, Children = [row] };
        var button = ScaleOnInput.ButtonFor(ground, 0.98f);
        button.Clicked += () => _onClickAction?.Invoke(this);
        SelectedStateChanger = new(
            new SetEnabledStateSwitcher(check, false, true),
            new SetColorStateSwitcher(() => ground.Tone, tone => ground.Tone = tone, [Hues.Sand, Hues.Gold.Pale(0.5f)]));
        Height = 112;
        Children = [ground, button];
    }

    public Label CountryNameText { get; } = new() { Style = Fonts.Label, Grow = 1 };
    public Node2D FlagIconParent { get; } = new() { Size = new(FlagIconUtils.UsualSize), Scale = new(1.5f) };
    public Image? FlagImage => FlagIconParent.Find<Image>();
    public BoolStateChanger SelectedStateChanger { get; }

    /// Its place in the list, not among the cells.
    public new int Index { get; private set; }

    public CountryData? CountryData { get; private set; }

    public override void Init(CountryData? countryData, int index)
    {
        if (countryData == null)
            return;
        CountryData = countryData;
        Index = index;
        CountryNameText.Text = Qualifier().Replace(countryData.DisplayName, "").Trim();
        FlagIconUtils.CreateOrUpdateFlagIcon(FlagIconParent, countryData.Code?.ToLowerInvariant());
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction = action;

    public void UnregisterCallback() => _onClickAction = null;

    [GeneratedRegex(@"\s*\(.*?\)")]
    private static partial Regex Qualifier();
}
