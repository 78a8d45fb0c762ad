namespace Wendlow;

/// Where the code of a creator is typed.
public sealed class SupportACreatorView : CodePopupView
{
    public SupportACreatorView() : base("Creators/Title", Icons.Favourite, new(Terms.Get("Creators/Support")))
    {
        SupportActiveStateChanger = CreatorSupport.LookOf(SendButton);
        // The creator's name is bright, and would be lost on paper.
        var index = DescriptionText.Index;
        DescriptionText.Parent!.Add(new Hollow { Tone = Hues.Night, Padding = Gaps.M }, index).Add(DescriptionText);
        DescriptionText.Style = Fonts.Body.In(SKColors.White);
    }

    public Button SupportButton => SendButton;
    public TextField CreatorCodeInputField => InputField;
    public BoolStateChanger SupportActiveStateChanger { get; }
}
