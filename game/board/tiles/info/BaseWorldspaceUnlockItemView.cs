/*
 * Shows a price tag that follows a point of the board on the canvas and passes through four
 * states: hidden, visible, open and purchased. Init gives it the item, the economy and the camera,
 * and until then LateUpdate does nothing. The public methods only ask the state changer for a new
 * state, and its switchers scale the tag and turn its parts on or off. LateUpdate places the tag
 * in each frame and closes an open one when the board is pressed.
 */
namespace Wendlow;

/// <summary>
/// The switchers of the view list their values in this order, so a new or moved state has to be
/// carried over to each of them.
/// </summary>
public enum UnlockItemState
{
    Hidden,
    Visible,
    Open,
    Purchased,
}

/// Something on the board that can be opened for a price.
public sealed record WorldspaceUnlockItem(IEconomyItem PriceItem, Vector3 WorldPosition, int TileId);

/// A price tag over a place of the board. Opened, it shows its name and the button that pays. In play no tile is for sale.
public class BaseWorldspaceUnlockItemView : Node2D
{
    const float LeastScale = 0.68f;

    static readonly Vector2 ShadowSize = new(300, 150);

    readonly StateChanger<UnlockItemState> _activeStateChanger;
    readonly CanAffordEconomyItemView _canAffordEconomyItemView;
    readonly Label _titleText = new() { Style = Fonts.Label, Align = Align.Center };
    readonly RoundedImage _shadowImage =
        new() { Anchor = Anchor.Center, Size = ShadowSize, CornerRadius = ShadowSize.Y / 2, Color = SKColors.Black.Fade(0.5f) };
    readonly Card _animatedPart;
    WorldspaceUnlockItem? _tileData;
    Camera? _boardCamera;
    bool _keepFocus;

    public BaseWorldspaceUnlockItemView(BoardGameTileType tileType, ItemVisualsHandle priceVisuals)
    {
        TileType = tileType;
        Anchor = Anchor.Center;
        Size = default;
        _canAffordEconomyItemView = PriceTag.Create(priceVisuals);
        // Has to exist before the card below, which takes it as a child.
        FocusButton = new() { Free = true };
        _animatedPart = new()
        {
            Anchor = Anchor.Center,
            Pivot = new(0.5f, 0),
            Width = 360,
            Children = [FocusButton, _titleText, _canAffordEconomyItemView, PurchaseButton],
        };
        Children = [_shadowImage, _animatedPart];
        // One value for each state, from Hidden to Purchased. Title and button have no duration,
        // so they do not wait for the scaling.
        _activeStateChanger = new(
            new SetScaleStateSwitcher(_animatedPart, Vector2.Zero, Vector2.One, Vector2.One, Vector2.Zero) { AnimationCurve = Ease.OutQuad },
            new SetEnabledStateSwitcher(_shadowImage, false, true, true, false),
            new SetEnabledStateSwitcher(_titleText, false, false, true, false) { Duration = 0 },
            new SetEnabledStateSwitcher(PurchaseButton, false, false, true, false) { Duration = 0 });
        _activeStateChanger.SetState(UnlockItemState.Hidden);
    }

    public BoardGameTileType TileType { get; }
    public float DefaultScale { get; init; } = 1;
    public PushButton PurchaseButton { get; } = new(Terms.Get("Tile/Unlock")) { Height = Sizes.SmallButton, Spends = true };
    public Button FocusButton { get; }

    /// Where a tutorial points: at the tag, and at the button of the open one.
    public Node2D OnboardingTransform => _animatedPart;
    public Node2D FocusedOnboardingTransform => PurchaseButton;

    protected Economy? Economy { get; private set; }

    public void Init(WorldspaceUnlockItem item, Economy economy, Camera camera)
    {
        _tileData = item;
        _boardCamera = camera;
        Economy = economy;
        _canAffordEconomyItemView.ShowPrice(item.PriceItem, economy);
    }

    public WorldspaceUnlockItem? GetItem() => _tileData;

    public UnlockItemState CurrentState() => _activeStateChanger.CurrentState;

    /// <summary>
    /// Showing an open tag takes it back to Visible, which closes it.
    /// </summary>
    public void SetVisible(bool visible) => _activeStateChanger.SetStateAnimated(visible ? UnlockItemState.Visible : UnlockItemState.Hidden, this);

    /// <summary>
    /// A hidden tag cannot be opened this way; it has to be made visible first.
    /// </summary>
    public void SetFocus(bool focus)
    {
        if (CurrentState() == UnlockItemState.Hidden)
            return;
        _activeStateChanger.SetStateAnimated(focus ? UnlockItemState.Open : UnlockItemState.Visible, this);
        if (focus)
            StandStill();
    }

    /// <summary>
    /// Changes only how the tag looks; nothing is paid here.
    /// </summary>
    public void Purchase() => _activeStateChanger.SetStateAnimated(UnlockItemState.Purchased, this);

    /// A click on the board does not close it then.
    public void SetKeepFocus(bool keepFocus) => _keepFocus = keepFocus;

    public void SetTitle(string title) => _titleText.Text = title;

    protected virtual void SetupForDisplay() { }

    protected override void LateUpdate()
    {
        if (_boardCamera == null)
            return;
        var open = CurrentState() == UnlockItemState.Open;
        if (open)
            StandStill();
        // When the camera gives no place on the canvas, the tag keeps its last place and scale.
        if (_boardCamera.ToCanvas(_tileData!.WorldPosition) is { } place)
        {
            var zoom = _boardCamera.FindAbove<BoardCamera>()?.OrthoSize ?? BoardCamera.DefaultOrthoSize;
            Shift = place;
            // The tag shrinks as the camera zooms out, within limits. With a DefaultScale of 1,
            // twice the default size gives 0.5, which is raised to 0.68, and half of it gives 2,
            // which is cut to 1.
            Scale = new(Math.Clamp(DefaultScale * BoardCamera.DefaultOrthoSize / zoom, LeastScale, 1));
        }
        // Uses the state read at the start of this update. Presses on the interface do not count,
        // or the tag's own button would close it.
        if (open && !_keepFocus && InputHandler.GetInputDown() && !InputHandler.IsPointerOverUi())
            SetFocus(false);
    }

    /// <summary>
    /// Overrides what an animation has set on the tag. It is repeated in each frame while the tag
    /// is open, so that the tag keeps its full size and place.
    /// </summary>
    void StandStill()
    {
        _animatedPart.Shift = Vector2.Zero;
        _animatedPart.Scale = Vector2.One;
    }
}
