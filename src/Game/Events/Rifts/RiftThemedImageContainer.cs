namespace Pallmere.Game.Events;

/// <summary>Shows the pictures for a rift's theme. Each list of pictures has the order of <see cref="Themes"/>.</summary>
public sealed class RiftThemedImageContainer : Component
{
    public static readonly IReadOnlyList<Key> Themes =
        [Key.RiftTheme_Air, Key.RiftTheme_Earth, Key.RiftTheme_Fire, Key.RiftTheme_Metal, Key.RiftTheme_Water, Key.RiftTheme_Wood];

    /// <summary>Shows a piece of the rift's land.</summary>
    [UiRef(Optional = true)] public ZoneType3dUI? Land;

    [UiRef(Optional = true)] public Image? CardImage;
    [UiRef(Optional = true)] public Image? ElementImage;
    [UiRef(Optional = true)] public Image? BannerTallImage;
    [UiRef(Optional = true)] public Image? BannerWideImage;

    public Sprite[] CardThemeSprites = [];
    public Sprite[] ElementSprites = [];
    public Sprite[] BannerTallThemeSprites = [];
    public Sprite[] BannerWideThemeSprites = [];

    public static void ApplyThemedImage(Image? image, Sprite[] sprites, Key riftTheme)
    {
        if (image != null && GetSpriteOrNull(GetNormalizedRiftThemeIndex(riftTheme), sprites) is { } sprite)
            image.Sprite = sprite;
    }

    public void ApplyThemedImages(Key riftTheme)
    {
        Land?.ZoneType = Themes[GetNormalizedRiftThemeIndex(riftTheme)];
        ApplyThemedImage(CardImage, CardThemeSprites, riftTheme);
        ApplyThemedImage(ElementImage, ElementSprites, riftTheme);
        ApplyThemedImage(BannerTallImage, BannerTallThemeSprites, riftTheme);
        ApplyThemedImage(BannerWideImage, BannerWideThemeSprites, riftTheme);
    }

    /// <summary>Returns the index of a theme. Anything else counts as wood, which is the last one.</summary>
    private static int GetNormalizedRiftThemeIndex(Key theme) =>
        Themes.TakeWhile(known => known != theme && known != Key.RiftTheme_Wood).Count();

    private static Sprite? GetSpriteOrNull(int index, Sprite[] sprites)
    {
        if (index < sprites.Length)
            return sprites[index];

        CoreLogger.Warning(sprites.Length == 0 ? "Sprites not found!" : $"Sprite at index {index} not found! Using fallback");
        return sprites.FirstOrDefault();
    }
}
