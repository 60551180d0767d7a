namespace Pallmere.Game.Player;

/// <summary>
/// Dresses a skeleton. Five keys select its hair, outfit and colours. The gender belongs to the skeleton and isn't changed by a set of
/// clothes.
/// </summary>
public sealed partial class CharacterCustomizationView : Component
{
    private const int KindCount = 5;

    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] private IAssetService _assetService = null!;

    private int _pass;
    private int _assetsLoadingCounter;

    /// <summary>
    /// Raised once when everything has loaded. Its handlers are removed afterwards, so they must be added again before each set of clothes.
    /// </summary>
    public event Action? OnAllAssetsLoaded;

    public required bool IsFemale { get; init; }

    public required Transform RootBone { get; init; }

    public required Transform ChestBone { get; init; }

    public required Transform HeadBone { get; init; }

    public Material? SkinOverrideMaterial { get; set; }

    public Key SkinTone { get; set; } = Key.SkinTone01;

    public Key HairColor { get; set; } = Key.HairColor_Natural_06;

    public Key HairStyle { get; set; } = Key.HairStyleStandard;

    public Key Face { get; set; } = Key.FaceStandard;

    public Key Outfit { get; set; } = Key.OutfitStandard;

    public AssetCategory AssetCategoryHairStyle =>
        IsFemale ? AssetCategory.CharacterHairStyleConfigFemale : AssetCategory.CharacterHairStyleConfigMale;

    public AssetCategory AssetCategoryOutfit =>
        IsFemale ? AssetCategory.CharacterOutfitConfigFemale : AssetCategory.CharacterOutfitConfigMale;

    /// <param name="customization">The clothes to wear.</param>
    /// <param name="previewStyleOverride">The item of the set that is previewed, or none.</param>
    public void ApplyCustomizationSet(ZonePlayerCustomizationState customization, Key previewStyleOverride = Key.None)
    {
        Select(customization);
        if (previewStyleOverride == Key.None)
            LoadBodyParts();
        else
            GatherStyleOverrideInformation(previewStyleOverride);
    }

    public ZonePlayerCustomizationState GetCurrentCustomization() =>
        new() { IsFemale = IsFemale, SkinTone = SkinTone, HairColor = HairColor, HairStyle = HairStyle, Face = Face, Outfit = Outfit };

    public void LoadBodyParts()
    {
        // All requests are counted before any is sent, because a loaded asset is returned during the call.
        _pass += 1;
        _assetsLoadingCounter = KindCount;
        LoadBodyPartAsset<CharacterHairStyleConfig>(() => HairStyle, Key.HairStyleStandard, AssetCategoryHairStyle, ApplyHairStyle);
        LoadBodyPartAsset<CharacterOutfitConfig>(() => Outfit, Key.OutfitStandard, AssetCategoryOutfit, ApplyOutfit);
        LoadBodyPartAsset<CharacterSkinToneConfig>(() => SkinTone, Key.SkinTone01, AssetCategory.CharacterSkinToneConfig, ApplySkinTone);
        LoadBodyPartAsset<CharacterHairColorConfig>(
            () => HairColor, Key.HairColor_Natural_06, AssetCategory.CharacterHairColorConfig, ApplyHairColor);
        LoadBodyPartAsset<CharacterFaceConfig>(() => Face, Key.FaceStandard, AssetCategory.CharacterFaceConfig, ApplyFace);
    }

    /// <summary>Loads the selected items, and those that the previewed item needs.</summary>
    public void GatherStyleOverrideInformation(Key item)
    {
        var pass = ++_pass;
        var (key, category) = InfoService.Player.Customization.GetCustomizationGroupForItem(item) switch
        {
            ZoneTypeNames.Group.SkinTone => (SkinTone, AssetCategory.CharacterSkinToneConfig),
            ZoneTypeNames.Group.HairColor => (HairColor, AssetCategory.CharacterHairColorConfig),
            ZoneTypeNames.Group.HairStyle => (HairStyle, AssetCategoryHairStyle),
            ZoneTypeNames.Group.Face => (Face, AssetCategory.CharacterFaceConfig),
            ZoneTypeNames.Group.Outfit => (Outfit, AssetCategoryOutfit),
            _ => (Key.None, AssetCategory.None),
        };
        if (category == AssetCategory.None)
            Show(null);
        else
            _assetService.LoadAsset<CharacterConfig>(key, category, Show, onFailed: () => Show(null));

        void Show(CharacterConfig? config)
        {
            if (this.IsAlive() && pass == _pass)
                OverrideCharacterCustomization(config?.CustomizationOverridesForPreviewWindows ?? []);
        }
    }

    protected override void OnEnabled() => LoadBodyParts();

    private void Select(ZonePlayerCustomizationState set)
    {
        SkinTone = set.SkinTone;
        HairColor = set.HairColor;
        HairStyle = set.HairStyle;
        Face = set.Face;
        Outfit = set.Outfit;
    }

    private void OverrideCharacterCustomization(IReadOnlyList<Key> overrides)
    {
        Select(overrides.Aggregate(GetCurrentCustomization(), InfoService.Player.Customization.GetAlteredCustomization));
        LoadBodyParts();
    }

    /// <summary>Loads a body part. It is only used if its key is still selected, and only counts for the pass that requested it.</summary>
    private void LoadBodyPartAsset<T>(Func<Key> selection, Key standard, AssetCategory category, Action<T> apply)
        where T : CharacterConfig
    {
        var pass = _pass;
        Request(selection(), () => Request(standard, () => Answer(standard, null)));

        void Request(Key key, Action onFailed) =>
            _assetService.LoadAsset<T>(key, category, config => Answer(key, config), onFailed: onFailed);

        void Answer(Key key, T? config)
        {
            if (!this.IsAlive())
                return;
            if (config != null && key == selection())
                apply(config);
            if (pass == _pass)
                AssetLoaded();
        }
    }

    private void AssetLoaded()
    {
        if (--_assetsLoadingCounter != 0)
            return;
        var handlers = OnAllAssetsLoaded;
        OnAllAssetsLoaded = null;
        handlers?.Invoke();
    }
}
