namespace Pallmere.Design;

internal sealed class CustomizationSheet : ISheet
{
    public void Write()
    {
        FirstLook(SkinTone01, Group.SkinTone);
        FirstLook(HairColor_Natural_06, Group.HairColor);
        FirstLook(HairStyleStandard, Group.HairStyle);
        FirstLook(FaceStandard, Group.Face);
        FirstLook(OutfitStandard, Group.Outfit);
    }

    private static void FirstLook(Key key, Group part) =>
        Declare(key, ZoneArchetype.CharacterCustomization, part).With(new ZoneCharacterCustomizationConfig { AlwaysUnlocked = true });
}
