namespace Wendlow;

/// A local's story: what troubles her, and what each step of help changes.
public sealed class PersonInfoView : AnimationView
{
    readonly Popup _popup;
    readonly HelpCityItemView _row = new(speaks: false) { Touchable = false };
    readonly PersonInfoItemView _solutions = new();
    readonly Label _text1 = Paragraph(), _text2 = Paragraph();
    HelpCityPersonItemConfig? _local;

    public PersonInfoView()
    {
        _popup = AddPopup(new(width: 1050) { Children = [_row, _text1, _text2, _solutions] });
        _popup.Close.Offset = new(-44, -24);
    }

    public Button BackButton => _popup.Close;
    public string Title { get => _popup.Title; set => _popup.Title = value; }

    /// Shows what is known of her at once, and what the service tells when that has come.
    public async Task Init(Economy economy, HelpCityPersonItemConfig config)
    {
        if (config.FindVisuals() is not { } visuals)
            return;
        Fill(economy, config);
        if (await WendlowManager.DataManager.GetLocalHelpTexts(config.LocalId) is not { } texts)
            return;
        visuals.SolutionInfoTexts = texts.SolutionTexts;
        visuals.InfoText1 = texts.InfoTexts?.ElementAtOrDefault(0) ?? "";
        visuals.InfoText2 = texts.InfoTexts?.ElementAtOrDefault(1) ?? "";
        if (Alive && _local == config)
            Fill(economy, config);
    }

    public void Fill(Economy economy, HelpCityPersonItemConfig config)
    {
        _local = config;
        _row.Init(economy, config);
        _row.Init(config);
        _solutions.Init(economy, config);
        _solutions.Init(config);
        _text1.Text = config.Visuals.InfoText1;
        _text2.Text = config.Visuals.InfoText2;
        _text2.Active = _text2.Text != "";
    }

    static Label Paragraph() => new() { Style = Fonts.Body, Wrap = true, Align = Align.Center };
}
