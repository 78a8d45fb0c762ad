namespace Vistrel;

/// One row of the developer menu: what it shows and what it does. Its class name picks its view.
public class DevMenuItem : ITypedObject
{
    Func<DevMenuTabData?>? _getTabData;
    bool _dirty;

    public virtual string TypeName => GetType().Name;

    public bool IsDirty() => _dirty;

    /// A dirty item is read again when its tab is refreshed.
    public void SetDirty(bool dirty) => _dirty = dirty;

    public virtual void SetGetTabData(Func<DevMenuTabData?>? getTabData) => _getTabData = getTabData;

    /// Null for an item outside of any tab.
    public DevMenuTabData? GetTabData() => _getTabData?.Invoke();
}
