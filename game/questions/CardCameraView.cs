namespace Wendlow;

/// A card that is drawn in front of the board. If it has a camera of its own for that, the camera runs only while the card is wanted.
/// None has one today.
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
