/*
 * Declares the options for each part of the player's look. Looks passes a group's keys one by one
 * to Look, which declares them and marks them as unlocked from the start unless they are prizes.
 */
namespace Pallmere.Design;

internal sealed class CustomizationSheet : ISheet
{
    public void Write()
    {
        Looks(Group.SkinTone, SkinTone01, SkinTone02, SkinTone03, SkinTone04, SkinTone05);
        Looks(Group.HairColor, HairColor_Natural_06, HairColorBlack, HairColorBrown, HairColorBlond, HairColorSilver, HairColorPlum);
        Looks(Group.HairStyle, HairStyleStandard, HairStyleShort, HairStyleBun, HairStyleSwept, HairStyleCurls, HairStyleCap);
        Looks(Group.Face, FaceStandard, FaceFestive, FaceBold);
        Looks(Group.Outfit, OutfitStandard, OutfitApron, OutfitJumper, OutfitRaincoat, OutfitWaistcoat);
        // Calls Look directly because Looks treats its keys as ordinary options, which would
        // unlock this outfit for everyone.
        Look(Group.Outfit, OutfitSummer2022, isPrize: true);
    }

    private static void Looks(Group part, params Key[] keys) => Array.ForEach(keys, key => Look(part, key, isPrize: false));

    private static void Look(Group part, Key key, bool isPrize) =>
        Declare(key, ZoneArchetype.CharacterCustomization, part).With(new ZoneCharacterCustomizationConfig { AlwaysUnlocked = !isPrize });
}
