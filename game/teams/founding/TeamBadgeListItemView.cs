/*
 * Draws one badge, with a gold rim and a check mark when it is selected, and holds the record
 * behind it. Init draws the state from the record, but SetSelected changes only the drawing, so
 * whoever marks a badge must also set Selected on the record.
 */
namespace Wendlow;

/// One badge to choose from.
public class TeamBadgeListItemView : Node2D, IItemView<TeamBadgeData>
{
    readonly Image _teamAvatarImage = new() { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(136) };
    readonly Sketch _selectedBorder = new((canvas, area) => canvas.Rim(area, 28, Hues.Gold, 10));
    readonly CheckMark _selectedCheckmark = new() { Anchor = Anchor.TopRight };
    /// <summary>
    /// Null until Init has run.
    /// </summary>
    TeamBadgeData? _itemData;

    public TeamBadgeListItemView()
    {
        SelectButton = ScaleOnInput.ButtonFor(_teamAvatarImage);
        Children = [new Hollow(), _selectedBorder, _teamAvatarImage, _selectedCheckmark, SelectButton];
    }

    public string TypeName => nameof(TeamBadgeData);
    public Button SelectButton { get; }

    public void Init(TeamBadgeData item)
    {
        _itemData = item;
        _teamAvatarImage.Picture = item.Badge;
        SetSelected(item.Selected);
    }

    public TeamBadgeData? GetItem() => _itemData;

    public void SetSelected(bool selected) => _selectedBorder.Active = _selectedCheckmark.Active = selected;
}

/// `Index` is what a team stores.
public sealed record TeamBadgeData(int Index, Picture Badge) : ITypedObject
{
    /// <summary>
    /// Counts in the record's equality: two records of one badge differ when only one is selected.
    /// </summary>
    public bool Selected { get; set; }
    public string TypeName => nameof(TeamBadgeData);
}
