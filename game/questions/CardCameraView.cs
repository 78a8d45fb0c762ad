namespace Wendlow;

/// A card that is drawn in front of the board. A camera of its own would run only while the card is wanted; none has one today.
public class CardCameraView : View
{
    public override Task Show(CancellationToken token)
    {
        FindAbove<Camera>()?.On = true;
        return base.Show(token);
    }

    public override Task Hide(CancellationToken token)
    {
        FindAbove<Camera>()?.On = false;
        return base.Hide(token);
    }
}
