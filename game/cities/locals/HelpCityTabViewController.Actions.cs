/*
 * Offers the page's actions to the home screen's loop and carries out what a click asks for.
 * AddActions pairs each awaited event with its handler: Buy goes on to Upgrade or Repair, and the
 * travel handlers lead to the board, the map or another city. Buy and ShowInfo first consult state
 * shared with the run that follows a step of help, and drop clicks that come at the wrong time.
 */
namespace Wendlow;

/// What the player can do among the locals.
partial class HelpCityTabViewController
{
    bool _pendingOnboarding;

    public PurchaseCityViewController PurchaseCityScreen { get; set; } = null!;
    public PersonInfoViewController InfoViewController { get; set; } = null!;
    public SequenceTriggerHandle SpinWheelUnlockedOnboarding { get; set; } = null!;

    /// <summary>
    /// Both are needed: once the home screen has no tutorial queued, help is sold again even with
    /// the flag still set.
    /// </summary>
    bool WaitsForTutorial => _pendingOnboarding && Home.HasQueuedOnboarding;

    /// A level has brought something that a tutorial explains. No help is sold until that has had its turn.
    public void SetPendingOnboarding()
    {
        Log.Info("Pending onboarding set to true");
        _pendingOnboarding = true;
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        AddDeveloperActions(actions);
        // The handler is empty because the end of the wait is all that counts: it lets the page
        // offer its actions anew after a level.
        actions.Add(new FlowAction(WaitForAfterActionsDone, () => { }));
        // Not a click either: when the run asks for the screen, HoldStill occupies the loop until
        // that run is over.
        actions.Add(new FlowAction(WaitUntilScreenIsNeeded, HoldStill));
        // Without buttons the upper bound below would be -1, and Math.Clamp throws when it lies
        // under the lower one. With three buttons, step 7 points at the third.
        if (BuyButtons.Count > 0)
            actions.Add(new OnboardingFlowActionT<HelpCityBuyButtonItemView>(ActionNames.HelpLocal, View.BuyHelpCityItemViewPool.OnItemClickedAsync, Buy,
                    step => BuyButtons[Math.Clamp(step.Number, 0, BuyButtons.Count - 1)])
                .AddOnboarding(item => item.Button!, _onboardingArrow, ArrowDirection.Up, new(0.5f)));
        actions.Add("Travel", View.TravelButton.OnClickAsync, Travel);
        actions.Add("TravelBack", View.TravelBackButton.OnClickAsync, TravelBack);
        actions.Add("ChooseCity", View.ChooseCityButton.OnClickAsync, async () => await FlyTo(await stack.Push(PurchaseCityScreen)));
        actions.Add("NextCity", View.NextCityButton.OnClickAsync, () => FlyTo(Home.GetNextLockedCity()));
        actions.Add(new FlowAction(View.AllCitiesCompletedButton.OnClickAsync, () => stack.Push(EndStateScreen)));
        actions.Add("Ticket", View.TicketButton.OnClickAsync, () => View.TicketTooltip.Show().Forget());
        actions.Add<HelpCityItemView>(View.HelpCityItemPreviewPool.OnItemClickedAsync, ShowInfo);
    }

    void AddDeveloperActions(FlowActions actions)
    {
        actions.AddDevButton("Test Spin Wheel Onboarding", () =>
        {
            Home.ForceHideSpinWheel();
            return SpinWheelUnlockedOnboarding.Trigger(Token);
        });
        actions.AddDevButton("Test Level Up", () => Home.LevelUpScreen.TestLevelUp(Stack, _economy, Token));
    }

    async Task Buy(HelpCityBuyButtonItemView button)
    {
        // While the run merely counts, further steps are welcome and share it; once it shows its
        // screens, clicks are dropped.
        if (_run == Run.Shows || WaitsForTutorial || IsLeaving)
            return;
        Home.Board.ResetDiceRollsSinceAffordHelpLocal();
        HideReminderArrows();
        // A raid may have come in the frame of her click, and does not show yet. She gets what she has read.
        await (button.AttackedStateChanger.CurrentState ? Repair(button) : Upgrade(button));
    }

    Task ShowInfo(HelpCityItemView row)
    {
        if (IsLeaving)
            return Task.CompletedTask;
        InfoViewController.Init(_economy, row.Config, _cityConfig);
        return Stack.Push(InfoViewController);
    }

    Task ChangeToBoard() => Home.ChangeTab(Home.HomeViewTabViewController, animated: true);

    Task FlyTo(CityConfig? next)
    {
        // A flight to a next city clears the flag, while null leaves it as it was.
        _repaired &= next == null;
        return Home.UnlockNewCityWithConfig(next);
    }

    async Task Travel()
    {
        // Cleared before the page changes, so that no shields for this city are offered on the
        // way.
        _repaired = false;
        await ChangeToBoard();
        await (_chooseCityEnabled ? Home.OpenAirport() : Home.OpenWorldMap());
    }

    async Task TravelBack()
    {
        _repaired = false;
        await ChangeToBoard();
        await Home.FlyBack();
    }
}
