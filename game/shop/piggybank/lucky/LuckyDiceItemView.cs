/*
 * Shows the picture of one die face and keeps the face, so that the carousel can ask for it
 * through GetItem.
 */
namespace Wendlow;

/// One face of the die among those to choose from.
public sealed class LuckyDiceItemView : Node2D, IItemView<LuckyDiceData>, ISelectionCarouselItemView
{
    LuckyDiceData _item = null!;

    public LuckyDiceItemView()
    {
        Size = new(160);
        Children = [Image];
    }

    public Image Image { get; } = new() { Solid = false };

    public void Init(LuckyDiceData item)
    {
        _item = item;
        Init(item.Sprite);
    }

    /// <summary>
    /// Changes the picture alone; GetItem goes on returning the earlier face.
    /// </summary>
    public void Init(Picture sprite) => Image.Picture = sprite;

    public LuckyDiceData GetItem() => _item;

    public Node2D GetCanvasGroup() => this;
}
