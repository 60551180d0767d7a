namespace Pallmere.Game.Social;

/// <summary>Draws a guild's banner.</summary>
public interface IGuildBannerImage
{
    /// <param name="bannerId">None for the banner of no guild.</param>
    void Show(string? bannerId);
}
