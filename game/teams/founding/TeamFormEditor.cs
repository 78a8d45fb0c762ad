namespace Wendlow;

/// What the buttons of the form do to a team's record.
sealed class TeamFormEditor(TeamForm form, WendlowTeamData team)
{
    /// Seconds between the steps of a button that is held.
    const float FirstWait = 0.2f, Quickening = 0.01f, ShortestWait = 0.05f;

    public static int LowestMinLevel => FirebaseManager.GetRemoteConfigIntValue("teams_min_level");

    /// Nobody asks more of others than she has herself. What the record calls a level is a number of points.
    public static (int Least, int Most) MinLevels => (Math.Min(OwnLevel, LowestMinLevel), OwnLevel);

    static int OwnLevel => EconomyManager.Instance.ProgressionCurrencyAmount;

    public void AddActions(FlowStack stack, FlowActions actions, SelectTeamBadgeViewController badges, SelectCountryViewController countries)
    {
        On(form.CountrySelectionButton, async () =>
        {
            countries.Init(team.CreatorCountryCode, allowInternational: true);
            team.CreatorCountryCode = await stack.Push(countries);
            form.ShowCountry(team.CreatorCountryCode);
        });
        On(form.SelectBadgeButton, async () =>
        {
            badges.Init(team.Avatar);
            team.Avatar = await stack.Push(badges);
            form.Show(team);
        });
        actions.Add(new FlowAction(form.TeamToggleOpenButtonLeft.OnClickAsync, ToggleOpen));
        actions.Add(new FlowAction(form.TeamToggleOpenButtonRight.OnClickAsync, ToggleOpen));
        Stepper(form.ReduceLevelButton, -1);
        Stepper(form.IncreaseLevelButton, 1);

        void On(Button button, Func<Task> handler) => actions.Add(new FlowAction(button.OnClickAsync, handler));

        void Stepper(VistrelButton button, int by)
        {
            actions.Add(new FlowAction(button.OnClickAsync, () => StepLevel(by)));
            actions.Add(new FlowAction(button.LongPress.OnLongPressAsync, () => Repeat(button.LongPress, by)));
        }
    }

    void ToggleOpen()
    {
        team.Public = !team.Public;
        form.Show(team);
    }

    void StepLevel(int by)
    {
        team.MinLevel = Math.Clamp(team.MinLevel + by, MinLevels.Least, MinLevels.Most);
        form.Show(team);
    }

    async Task Repeat(LongPressEventTrigger press, int by)
    {
        for (var wait = FirstWait; press.IsPointerDown; wait = Math.Max(ShortestWait, wait - Quickening))
        {
            StepLevel(by);
            await Game.Seconds(wait);
        }
    }
}
