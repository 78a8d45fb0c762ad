/*
 * Shows one balance in the developer menu and lets it be changed by a typed number. `Init` binds
 * the view to a row, typing updates `_currentValue`, and the two buttons apply that number to the
 * row's economy. Until a `DevMenuCurrencyItem` is bound, the buttons and the refresh do nothing.
 */
using System.Globalization;

namespace Tallymar;

/// A balance with a field for a number, which is added to it or takes its place.
public sealed class DevMenuCurrencyItemView : DevMenuContentItemView
{
    const float FieldWidth = 190, ButtonWidth = 130;

    readonly Image _icon = new() { Size = new(ControlHeight), Solid = false };
    readonly Label _amountText = new() { Style = Fonts.Body, Grow = 1 };
    readonly Field _input = new() { Text = "1", Width = FieldWidth, Height = ControlHeight };
    readonly PushButton _addButton = new("Add") { Width = ButtonWidth, Height = ControlHeight };
    readonly PushButton _setButton = new("Set", Hues.Info) { Width = ButtonWidth, Height = ControlHeight };
    readonly ItemVisualsHandle? _visualsHandle;
    DevMenuCurrencyItem? _devMenuCurrencyItem;
    /// <summary>
    /// The last number that could be parsed, which may differ from what the field shows now.
    /// </summary>
    int _currentValue;

    public DevMenuCurrencyItemView(ItemVisualsHandle? visualsHandle)
    {
        _visualsHandle = visualsHandle;
        Children = [new Row(Gaps.S) { Align = Align.Center, Children = [_icon, _amountText, _input, _addButton, _setButton] }];
        _input.Changed += OnTextChange;
        _addButton.Clicked += OnAddCurrency;
        _setButton.Clicked += OnSetCurrency;
        // Parses the initial "1", so that the number in force matches the field before anybody
        // types.
        OnTextChange(_input.Text);
    }

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        // Binding the same row again keeps the typed number; only another row resets it.
        if (item is DevMenuCurrencyItem currency && currency != _devMenuCurrencyItem)
        {
            _devMenuCurrencyItem = currency;
            // Parsed here as well, so that a number typed for the previous row cannot be applied
            // to this one.
            OnTextChange(_input.Text = "1");
        }
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        if (_devMenuCurrencyItem is not { } row)
            return;
        var look = _visualsHandle?.GetVisualConfig(row.ItemFactory);
        // Without a look the name is empty, and without a balance the second line is.
        _amountText.Text = $"{Terms.OrText(look?.GetName(0) ?? "")}\n{row.Economy.GetItem(row.ItemFactory)?.Amount}";
        _icon.Picture = look?.Icon;
    }

    /// What is no number leaves the last one in force.
    public void OnTextChange(string value)
    {
        // The smallest int has no positive counterpart, so -2147483648 becomes -2147483647 and
        // `OnAddCurrency` can negate it without overflow.
        if (int.TryParse(value, CultureInfo.InvariantCulture, out var number))
            _currentValue = Math.Max(number, -int.MaxValue);
    }

    /// A negative number is taken away.
    public void OnAddCurrency()
    {
        if (_devMenuCurrencyItem is not { } row)
            return;
        // Items are created with a positive amount for removal: -5 removes 5.
        if (_currentValue < 0)
            row.Economy.RemoveItem(row.ItemFactory.Create(-_currentValue));
        else
            row.Economy.AddItem(row.ItemFactory.Create(_currentValue));
        // The view does not listen to the economy, so it must read the new balance itself.
        RefreshInfo();
    }

    public void OnSetCurrency()
    {
        if (_devMenuCurrencyItem is not { } row)
            return;
        // The present balance is taken off before the new number is added: with 7 owned and 3
        // typed, 7 go and 3 come. Without this step the result would be 10.
        if (row.Economy.GetItem(row.ItemFactory) is { } balance)
            row.Economy.RemoveItem(balance);
        row.Economy.AddItem(row.ItemFactory.Create(_currentValue));
        RefreshInfo();
    }
}
