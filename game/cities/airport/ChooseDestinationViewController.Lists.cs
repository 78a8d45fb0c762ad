/*
 * Puts a list of cities on the board and on the cards, and times how they appear.
 * SetupDestinationCells fills both from the same list, so line and card of a city share their
 * index, which the carousel needs to mark the right line. Reveal plays a draw and ChangeTab
 * switches between the lists. Both fill before they deal, because filling a card sets its scale
 * back to 1.
 */
namespace Wendlow;

/// Fills the departure board and deals the cards. All times are seconds.
partial class ChooseDestinationViewController
{
    const float Shrinking = 0.2f, Tick = 0.1f;

    public float SpinDuration { get; set; } = 2;
    public float NoGateDuration { get; set; } = 1;
    public float GateDuration { get; set; } = 1;
    /// <summary>
    /// Counted from the start of the spin. With the defaults the third line starts at second 1 and
    /// opens its gate at 1 + 2 + 1 + 1 = 5.
    /// </summary>
    public float TotalDuration { get; set; } = 5;

    /// From one line of the board to the next.
    public float Offset { get; set; } = 0.5f;

    public ITriggerEffect? OnSpinDoneTriggerEffect { get; set; }
    public ITriggerEffect? SpinTickTriggerEffect { get; set; }

    IReadOnlyList<ChooseDestinationDisplayItemView> Lines => View.DestinationItemPoolDisplay.GetItemViews();

    async Task Reveal(bool animated)
    {
        View.SpinningStateChanger.SetStateAnimated(true, View);
        await RandomizeDestinationOptions(animated);
        View.SpinningStateChanger.SetStateAnimated(!CanTravel, View);
    }

    /// The tab "All" lists all cities that the player has not seen yet. The other one lists every city, but only those that were drawn are open.
    void SetupDestinationCells(bool allDestinations)
    {
        var everywhere = _destinationsList.ToList();
        List<CityConfig> cities = !CanTravel ? [] : allDestinations ? [.. Unvisited] : everywhere;
        View.DestinationItemPoolDisplay.SetForEach(cities, (city, line) => line.Init(city, _currentCity, HomeViewController.CityImageCache));
        // A city already unlocked is closed in both lists, one that was not drawn only in the list
        // of the draw. The card gets its place in this list and its place among all cities, as the
        // recommendation depends on both.
        View.Init([.. cities.Select((city, i) => new DestinationViewData(city, _images, IsPurchase: false, i, UnlockNowProduct, everywhere.IndexOf(city))
        {
            IsClosed = city.IsUnlocked || !allDestinations && !IsDrawn(city),
        })]);
    }

    async Task RandomizeDestinationOptions(bool animated)
    {
        SetupDestinationCells(true);
        var pace = animated ? 1 : 0;
        // Without animation the three lengths become 0 but the delay stays, so the lines still
        // settle one after the other, half a second apart.
        foreach (var (i, line) in Lines.Index())
            line.SpinDestination(_destinationsList, pace * SpinDuration, pace * NoGateDuration, pace * GateDuration, Offset * i, isPurchase: false);
        if (animated)
        {
            // Filling left the cards at full size, and they would show the cities while the board
            // still spins.
            ClearCards();
            for (var i = 0; i < (int)(SpinDuration / Tick); i++)
            {
                await Game.Seconds(Tick, Token);
                SpinTickTriggerEffect?.Trigger();
            }
            // The ticks have used up SpinDuration, so 3 of the 5 seconds remain by default.
            await Game.Seconds(TotalDuration - SpinDuration, Token);
            OnSpinDoneTriggerEffect?.Trigger();
            await Game.Seconds(1, Token);
        }
        await ShowDestinationCards(0.5f, 0.1f);
    }

    async Task ChangeTab(bool allDestinations)
    {
        if (View.AllDestinationsStateChanger.CurrentState == allDestinations)
            return;
        View.AllDestinationsStateChanger.SetStateAnimated(allDestinations, View);
        foreach (var line in Lines)
            line.HideDestination();
        await HideDestinationCards(Shrinking, 0);
        SetupDestinationCells(allDestinations);
        foreach (var line in Lines)
            line.SpinDestination(_destinationsList, 0, 0, 0, 0, isPurchase: !allDestinations && !IsDrawn(line.GetCityConfig()));
        await ShowDestinationCards(Shrinking, 0);
    }

    Task ShowDestinationCards(float duration, float offset)
    {
        // Cards further along wait for their turn and would stand there in full size until then.
        ClearCards();
        return DealCards(card => SlabButton.LetGrow(card, duration), offset);
    }

    Task HideDestinationCards(float duration, float offset) => DealCards(card => card.ScaleTo(0, duration, Ease.InOutSine), offset);

    void ClearCards()
    {
        foreach (var card in View.Cards)
            card.Scale = Vector2.Zero;
    }

    /// Goes on even when the screen is closing.
    async Task DealCards(Action<Node2D> move, float offset)
    {
        // A copy, because the visible cards can change during the waits.
        foreach (var card in View.Cards.ToArray())
        {
            move(card);
            await Game.Seconds(offset, Game.RunToken);
        }
    }
}
