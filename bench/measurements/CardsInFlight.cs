using Wendlow;

namespace Bench.Measurements;

/// Three cards fly before the player's eyes.
sealed class CardsInFlight() : BoardMeasurement(1080, 1920)
{
    public override string Name => "cards in flight";

    protected override void Begin()
    {
        new MoveItemToCamera(Camera.MainCamera).MoveToCamera(Board.CityQuestionCards.GetCurrentCards(3), 1.5f, 0.2f).Forget();
    }
}
