/*
 * Edits a copy of a team's record in a popup. Init has to come before the view is set up, because
 * InitView fills the form from the copy and InternalPush gives the copy to TeamFormEditor. Save
 * fetches the team again, lays the edited values over it and sends the result, so whatever the
 * form does not cover goes back as the service gave it. A changed country must be confirmed first.
 */
using static Wendlow.TeamCalls;

namespace Wendlow;

/// Changes a team's settings. Its country may change once a fortnight.
public sealed class EditTeamViewController : ManagedViewController<EditTeamView>
{
    const int DaysBetweenCountries = 14;

    WendlowTeamData _teamData = new();
    /// <summary>
    /// The country as Init found or chose it, against which ChangedCountry compares.
    /// </summary>
    string? _originalCountryCode;

    public EditTeamViewController() => ViewLoader = ViewLoader.Template(() => new EditTeamView());

    public SelectTeamBadgeViewController SelectTeamBadgeViewController { get; set; } = null!;
    public SelectCountryViewController SelectCountryViewController { get; set; } = null!;
    public ConfirmViewController ConfirmViewController { get; set; } = null!;

    /// <summary>
    /// Picking another country and then the first one again counts as no change.
    /// </summary>
    public bool ChangedCountry => _teamData.CreatorCountryCode != _originalCountryCode;
    /// <summary>
    /// The comparison is strict: a change exactly 14 days old still blocks, and one a moment older
    /// does not.
    /// </summary>
    public bool CanChangeCountry => OlvixApi.AssumedBackendTime > _teamData.CountryChangedTimestamp.ToUtcDateTime().AddDays(DaysBetweenCountries);

    /// The edits go into a copy: the record itself may be sent at any time, with a line for the log.
    public void Init(WendlowTeamData teamData)
    {
        // A team without a country gets the player's. The copy takes the same value, so this alone
        // does not make ChangedCountry true.
        _originalCountryCode = teamData.CreatorCountryCode ?? WendlowUserDataManager.Data.CountryCode;
        _teamData = new()
        {
            Id = teamData.Id,
            Name = teamData.Name,
            Description = teamData.Description,
            Avatar = teamData.Avatar,
            Public = teamData.Public,
            MinLevel = teamData.MinLevel,
            CreatorCountryCode = _originalCountryCode,
            CountryChangedTimestamp = teamData.CountryChangedTimestamp,
        };
    }

    public override void InitView(EditTeamView view)
    {
        view.Form.Show(_teamData);
        // Form.Show leaves out the two texts and the country, so they are set one by one.
        view.Form.NameInputField.Text = _teamData.Name ?? "";
        view.Form.DescriptionInputField.Text = _teamData.Description ?? "";
        view.Form.ShowCountry(_teamData.CreatorCountryCode);
        UpdateUI();
    }

    public void UpdateUI() => View.Form.CountrySelectionButton.Enabled = CanChangeCountry;

    public override Task InternalPush(FlowStack stack, EditTeamView view, CancellationToken token) => RunActions(actions =>
    {
        // Moves the time in the copy only. Save does not send it: the fetched team keeps its own
        // timestamp unless the country changes.
        actions.AddDevButton("Set changed country timestamp -14 days",
            () => _teamData.CountryChangedTimestamp = OlvixApi.AssumedBackendTime.AddDays(-DaysBetweenCountries).ToUnixTimestamp());
        actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
        new TeamFormEditor(view.Form, _teamData).AddActions(stack, actions, SelectTeamBadgeViewController, SelectCountryViewController);
        actions.Add(new FlowAction(view.SaveTeamButton.OnClickAsync, () => Save(view)));
        // Repeated when the actions are set up, since the wait may have ended after InitView ran.
        UpdateUI();
    });

    async Task Save(EditTeamView view)
    {
        if (!view.Form.CheckTexts(view.SaveTeamButton))
            return;
        // Null means that the team could not be had, and leads to the message at the end.
        if (await ServiceCalls.Ask(() => Teams.GetTeam(_teamData.Id!)) is { } team)
        {
            team.Name = view.Form.NameInputField.Text;
            team.Description = view.Form.DescriptionInputField.Text;
            team.MinLevel = _teamData.MinLevel;
            team.Avatar = _teamData.Avatar;
            team.Public = _teamData.Public;
            team.CreatorCountryCode = _teamData.CreatorCountryCode;
            if (ChangedCountry)
            {
                // If she declines, nothing is sent and the popup stays open with her edits.
                if (!await ConfirmCountry())
                    return;
                team.CountryChangedTimestamp = OlvixApi.AssumedBackendTime.ToUnixTimestamp();
            }
            if (await ServiceCalls.Ask(() => Teams.UpdateTeam(team)) != null)
            {
                Close();
                return;
            }
        }
        // Reached when the fetch or the update gave null. The popup stays open, so she can press
        // the button again.
        view.SaveTeamButton.Explain(Terms.Get("Teams/UnknownError"), rise: -Gaps.XS);
    }

    /// <summary>
    /// The dialog goes on top of this popup, and its result is the player's answer. Init sets its
    /// texts before it is pushed.
    /// </summary>
    Task<bool> ConfirmCountry()
    {
        ConfirmViewController.Init(Terms.Get("ChangeCountryTitle"), Terms.Get("ChangeCountryDescription"), Terms.Get("Yes"), Terms.Get("Cancel"));
        return Stack.Push(ConfirmViewController);
    }
}
