namespace Pallmere.Backend.Campaigns;

public sealed class ScreenModel(ScreenVO? data) : ContentModel<ScreenVO>(data)
{
    public override IReadOnlyList<CachedWebImage> Images { get; } = AddImages(data?.Components ?? []);

    /// <summary>Gives each picture of the screen its image, which is loaded before the screen shows.</summary>
    private static List<CachedWebImage> AddImages(ScreenComponentVOWrapper?[] components)
    {
        var images = new List<CachedWebImage>();
        foreach (var picture in components.Select(static component => component?.Image).OfType<ImageComponentVO>())
            images.Add(picture.LoadedImage = new CachedWebImage(picture.Url));
        return images;
    }
}
