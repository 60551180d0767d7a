/*
 * Turns the entries of the wardrobe into assets that the game finds by category and key, and sets
 * the two figures shown on screens. Most assets are made inside their factories, so registration
 * itself cuts no hair or clothes.
 */
namespace Pallmere.Content.Player;

internal static class CustomizationContent
{
    /// <summary>
    /// One array serves all hair colors, so it must not be changed. It puts the short hair style
    /// into the preview windows.
    /// </summary>
    private static readonly Key[] NoHat = [Key.HairStyleShort];

    public static void AddTo(ContentBuilder content)
    {
        content.Services.ScreenFigures = new ScreenFigures { Female = Figure(isFemale: true), Male = Figure(isFemale: false) };
        foreach (var (key, color) in Wardrobe.SkinTones)
            content.Assets.Add(AssetCategory.CharacterSkinToneConfig, key, () => new CharacterSkinToneConfig { Color = color });
        foreach (var (key, color) in Wardrobe.HairColors)
        {
            content.Assets.Add(
                AssetCategory.CharacterHairColorConfig, key, () =>
                    new CharacterHairColorConfig { Color = color, CustomizationOverridesForPreviewWindows = NoHat });
        }

        // Hands out the wardrobe's own object on each call, unlike the skin tones and hair colors,
        // which are created anew.
        foreach (var (key, face) in Wardrobe.Faces)
            content.Assets.Add(AssetCategory.CharacterFaceConfig, key, () => face);
        AddCuts(content.Assets, isFemale: true, AssetCategory.CharacterHairStyleConfigFemale, AssetCategory.CharacterOutfitConfigFemale);
        AddCuts(content.Assets, isFemale: false, AssetCategory.CharacterHairStyleConfigMale, AssetCategory.CharacterOutfitConfigMale);
    }

    private static Template Figure(bool isFemale) =>
        new(() => CharacterViews.Handy(CharacterViews.Attentive(Humans.Avatar(isFemale)).SceneObject, isOnGround: false));

    /// <summary>
    /// The categories must belong to the same sex as the flag, since the flag alone decides the
    /// cut.
    /// </summary>
    private static void AddCuts(AssetList assets, bool isFemale, AssetCategory hairStyles, AssetCategory outfits)
    {
        foreach (var (key, hair) in Wardrobe.Hair)
        {
            assets.Add(hairStyles, key, () =>
                new CharacterHairStyleConfig
                {
                    HairAsset = hair.Cut(isFemale).Template,
                    ColorSet = new(Palette.Rust, hair.Hat, hair.Ribbon, Color.White),
                });
        }

        foreach (var (key, clothes) in Wardrobe.Clothes)
        {
            assets.Add(outfits, key, () =>
            {
                // Cuts once and takes both clothes and skin from the result, so the two parts
                // belong together.
                var outfit = clothes.Cut(isFemale);
                return new CharacterOutfitConfig
                {
                    OutfitAsset = outfit.Clothes.Template, SkinAsset = outfit.Skin.Template, OutfitColorSet = clothes.Colors,
                };
            });
        }
    }
}
