/*
 * Fills a list item with a colour that it reads from an asset. Initialize picks the config type by
 * the key's group, and Load clears the image and requests the asset. Its callback passes the
 * colour to Show, which displays a cached colour at once and fades in one that had to be loaded.
 */
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Player;

/// <summary>Shows a hair colour or skin tone.</summary>
public sealed class CustomizationColorItemView : BaseCustomizationItemView
{
    private const float FadeDuration = 0.5f;

    [UiRef] public Image Image = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;

    [Install] private readonly IAssetService _assetService = null!;
    private Tween? _fade;

    public override void Initialize(
        CustomizationItemsListView listView, CustomizationItemData itemData, CustomizationItemCallbacks callbacks)
    {
        base.Initialize(listView, itemData, callbacks);
        if (ZoneKeyLookUp.IsInGroup(itemData.Key, Group.SkinTone))
            Load<CharacterSkinToneConfig>(AssetCategory.CharacterSkinToneConfig, static skin => skin.Color);
        else if (ZoneKeyLookUp.IsInGroup(itemData.Key, Group.HairColor))
            Load<CharacterHairColorConfig>(AssetCategory.CharacterHairColorConfig, static hair => hair.Color);
        else
            throw new ArgumentException("ZoneKey is not a valid color item key.");
    }

    private void Load<T>(AssetCategory category, Func<T, Color> colorOf)
        where T : CharacterConfig
    {
        var key = ItemData.Key;
        // Read before the request, because the request itself can change whether the asset counts
        // as loaded.
        var isWaiting = !_assetService.IsAssetCachedAndLoaded(key, category, AssetVariation.None);
        // A fade that is still running for the previous item would go on writing that item's
        // colour into the image.
        _fade?.Kill();
        LoadingSpinner.ActiveSelf = isWaiting;
        Image.Color = Color.Clear;
        _assetService.LoadAsset<T>(key, category, config =>
        {
            // The view may have been reused for another item in the meantime.
            if (config != null && this.IsAlive() && key == ItemData.Key)
                Show(colorOf(config), isWaiting);
        });
    }

    private void Show(Color color, bool fadesIn)
    {
        LoadingSpinner.ActiveSelf = false;
        Image.Color = color.WithAlpha(fadesIn ? 0 : 1);
        _fade?.Kill();
        if (!fadesIn)
            return;
        _fade = Tween.Value(0, 1, FadeDuration, alpha => Image.Color = color.WithAlpha(alpha)).For(this);
        _fade.Play();
    }
}
