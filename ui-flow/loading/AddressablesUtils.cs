using System.Diagnostics.CodeAnalysis;

namespace Vistrel;

/// Recognises references that name nothing. As texts these may read "null" or "[]null".
public static class AddressablesUtils
{
    public static bool IsEmpty(this AssetReference assetReference) => string.IsNullOrWhiteSpace(assetReference.RuntimeKey);

    public static bool IsNullOrEmptyRef([NotNullWhen(false)] this AssetReference? addressable) =>
        addressable == null || addressable.IsEmpty() || addressable.ToString() is "null" or "[]null";

    public static bool IsNullOrEmpty([NotNullWhen(false)] this AssetReference? addressable) => addressable.IsNullOrEmptyRef();
}
