/*
 * Shows the team form in a popup above a button to save, and offers the popup's own cross as
 * CloseButton.
 */
namespace Wendlow;

/// The form of a team that exists.
public sealed class EditTeamView : DOTweenViewPopupAnimation
{
    public EditTeamView() => Popup = new(Terms.Get("Teams/EditTitle")) { Broad = Sizes.BroadPopup, Children = [Form, SaveTeamButton] };

    public TeamForm Form { get; } = new();
    public PushButton SaveTeamButton { get; } = new(Terms.Get("Teams/Save"));
    public Button CloseButton => Popup.Close;
}
