namespace Olvix;

/// Where else a player can have an account that leads back to the same document.
public enum SocialConnectProviderType
{
    None,
    Facebook,
    Apple,
    Discord,
}
