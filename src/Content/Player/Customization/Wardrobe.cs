/*
 * Lists the skin tones, hair colors, faces, hair styles and clothes by key, for the customization
 * content to turn into assets. Hair and clothes are stored as functions that take whether the
 * figure is female and return the cut. Static members are set from top to bottom, so the mixed
 * colors and named faces must stay above the tables that use them.
 */
using static Pallmere.Content.Art.Palette;

namespace Pallmere.Content.Player;

/// <summary>Contains everything that the player's figure can wear.</summary>
public static class Wardrobe
{
    /// <summary>
    /// Lies 40% of the way from the first color to the second; the other mixtures work the same
    /// way.
    /// </summary>
    public static readonly Color Pale = Color.Lerp(Peach, Daisy, 0.4f);
    public static readonly Color Fair = Peach;
    public static readonly Color Tan = Color.Lerp(Peach, Chestnut, 0.5f);
    public static readonly Color Dark = Color.Lerp(Chestnut, Furrow, 0.7f);
    public static readonly Color Silver = Color.Lerp(Stone, Daisy, 0.5f);

    public static readonly CharacterFaceConfig PlainFace = new() { LipsColor = Color.Lerp(Brick, Poppy, 0.4f) };

    public static readonly CharacterFaceConfig FestiveFace = new()
    {
        LipsColor = Tomato, EyeShadowColor = Lavender, NailColor = Tomato, MoustacheColor = Bark,
    };

    /// <summary>
    /// The numbers do not run from light to dark: the first tone is Fair and the second is the
    /// lighter Pale.
    /// </summary>
    public static IReadOnlyDictionary<Key, Color> SkinTones { get; } = new Dictionary<Key, Color>
    {
        [Key.SkinTone01] = Fair, [Key.SkinTone02] = Pale, [Key.SkinTone03] = Tan, [Key.SkinTone04] = Chestnut, [Key.SkinTone05] = Dark,
    };

    /// <summary>
    /// A key written twice would not fail here; the later color would replace the earlier one.
    /// </summary>
    public static IReadOnlyDictionary<Key, Color> HairColors { get; } = new Dictionary<Key, Color>
    {
        [Key.HairColor_Natural_06] = Rust, [Key.HairColorBlack] = Coal, [Key.HairColorBrown] = Bark,
        [Key.HairColorBlond] = Wheat, [Key.HairColorSilver] = Silver, [Key.HairColorPlum] = Plum,
    };

    public static IReadOnlyDictionary<Key, CharacterFaceConfig> Faces { get; } = new Dictionary<Key, CharacterFaceConfig>
    {
        [Key.FaceStandard] = PlainFace,
        [Key.FaceFestive] = FestiveFace,
        [Key.FaceBold] = new()
        {
            LipsColor = Plum, EyeShadowColor = Deep, NailColor = Plum, MoustacheColor = Bark, GoateeColor = Bark, WhiskersColor = Bark,
        },
    };

    /// <summary>
    /// The hat and ribbon colors become the second and third colors of the hair's color set, after
    /// a fixed Rust.
    /// </summary>
    public static IReadOnlyDictionary<Key, (Func<bool, BodyPart> Cut, Color Hat, Color Ribbon)> Hair { get; } =
        new Dictionary<Key, (Func<bool, BodyPart>, Color, Color)>
        {
            [Key.HairStyleStandard] = (HairStyles.StrawHat, Straw, Poppy),
            [Key.HairStyleShort] = (HairStyles.Short, Straw, Corn),
            [Key.HairStyleBun] = (HairStyles.Bun, Straw, Deep),
            [Key.HairStyleSwept] = (HairStyles.Swept, Straw, Cornflower),
            [Key.HairStyleCurls] = (HairStyles.Curls, Straw, Poppy),
            [Key.HairStyleCap] = (HairStyles.Cap, Fern, Daisy),
        };

    public static IReadOnlyDictionary<Key, (Func<bool, Outfit> Cut, CharacterBodyPartColorSet Colors)> Clothes { get; } =
        new Dictionary<Key, (Func<bool, Outfit>, CharacterBodyPartColorSet)>
        {
            [Key.OutfitStandard] = (Outfits.Dungarees, new(Poppy, Denim, Corn, Timber)),
            [Key.OutfitApron] = (Outfits.Apron, new(Fern, Bark, Cream, Furrow)),
            [Key.OutfitSummer2022] = (Outfits.Summer, new(Shallows, Sand, Daisy, Tile)),
            [Key.OutfitJumper] = (Outfits.Jumper, new(Brick, Slate, Wool, Bark)),
            [Key.OutfitRaincoat] = (Outfits.Raincoat, new(Corn, Denim, Cream, Pine)),
            [Key.OutfitWaistcoat] = (Outfits.Waistcoat, new(Plum, Iron, Daisy, Coal)),
        };

    /// <summary>
    /// Gives all three parts of the beard the same color and leaves the other colors unset. Each
    /// call makes a new face, so a caller may change it without touching the shared ones.
    /// </summary>
    public static CharacterFaceConfig Bearded(Color hair) => new() { MoustacheColor = hair, GoateeColor = hair, WhiskersColor = hair };
}
