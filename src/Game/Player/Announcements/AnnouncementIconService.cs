namespace Pallmere.Game.Player;

/// <summary>Provides the pictures that the server's news can use.</summary>
public interface IAnnouncementIconService : IBaseService
{
    /// <summary>Shows the picture with the name, or the first picture if the name is unknown.</summary>
    void AssignSpriteOrFallback(string? spriteName, Image image);
}

/// <inheritdoc cref="IAnnouncementIconService"/>
public sealed class AnnouncementIconService : BaseService<AnnouncementIconService.IconState>, IAnnouncementIconService
{
    [Install] public IAssetService AssetService = null!;

    public required List<Asset> IconReferences { get; init; }

    public sealed record Asset(string Name, SpriteAssetReference Sprite);

    public void AssignSpriteOrFallback(string? spriteName, Image image)
    {
        var icon = IconReferences.FindLast(asset => asset.Name == spriteName) ?? IconReferences[0];
        var state = State;
        if (state.LoadedIcons.TryGetValue(icon, out var loaded))
            image.Sprite = loaded;
        else
            AssetService.LoadAssetReference<Sprite>(icon.Sprite, sprite => image.Sprite = state.LoadedIcons[icon] = sprite);
    }

    public sealed class IconState : IServiceData
    {
        public Dictionary<Asset, Sprite?> LoadedIcons { get; } = [];
    }
}
