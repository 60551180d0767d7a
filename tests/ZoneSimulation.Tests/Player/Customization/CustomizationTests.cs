/*
 * Checks how a player is renamed and how the character's look is changed. The constructor dresses
 * the player in Plain and fills the design with a config for each look, and the tests then run
 * actions that either change the player and tell of it or are refused with an exact message.
 */
using Modules.ZoneSimulation.Actions.Player;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Customization;

public class CustomizationTests : Farmstead
{
    private static readonly ZonePlayerCustomizationState Plain = new()
    {
        SkinTone = Key.SkinTone01, HairColor = Key.HairColorBlack, HairStyle = Key.HairStyleBun, Face = Key.FaceBold,
            Outfit = Key.OutfitApron,
    };

    public CustomizationTests()
    {
        World.Player.Customization = Plain;
        // Leaves the summer outfit as the one look that must be received before it can be worn.
        Design.CharacterCustomizationConfigs =
        [
            .. ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.CharacterCustomization)
                .Select(look => new ZoneCharacterCustomizationConfig { ZoneType = look, AlwaysUnlocked = look != Key.OutfitSummer2022 }),
        ];
    }

    /// <summary>
    /// "A b" breaks both rules and is told its length, so length is checked first. The last name
    /// ends in a sign that takes two UTF-16 chars: it passes the length rule and fails as not being
    /// a letter.
    /// </summary>
    [Theory]
    [InlineData("Ann1", null)]
    [InlineData("ЖеняЖеняЖеняЖеняЖеня", null)]
    [InlineData(null, "have between 4 and 20 chars")]
    [InlineData("A b", "have between 4 and 20 chars")]
    [InlineData("Abcdefghijklmnopqrstu", "have between 4 and 20 chars")]
    [InlineData("Ann_1", "consist only of letters and digits")]
    [InlineData("Ann𝐀", "consist only of letters and digits")]
    public void A_name_is_four_to_twenty_letters_and_digits(string? name, string? need)
    {
        // CountForQuest gives a function that is called after the attempt, so a refused rename has
        // to leave the count at 0 and the name at Robin.
        var renamings = CountForQuest(Key.QuestActionChangePlayerName);
        var rename = new ZoneChangeNicknameAction { Name = name! };
        if (need == null)
            World.Execute(rename);
        else
            World.Refuses(rename, $"Character name needs to {need}");

        Assert.Equal(need == null ? (name, 1) : ("Robin", 0), (World.Player.Name, renamings()));
    }

    [Fact]
    public void An_outfit_is_worn_as_soon_as_it_is_received_and_not_before()
    {
        var summer = Plain with { Outfit = Key.OutfitSummer2022 };
        World.Refuses(new ZoneCharacterChangeCustomizationAction { Customization = summer }, "Cannot equip locked CharacterCustomization");
        Assert.Equal([Key.OutfitApron], Zone.CharacterCustomizationLogic.GetUnlockedCustomizations(Group.Outfit));

        Give(Key.OutfitSummer2022, 1);
        World.Execute(new ZoneCharacterChangeCustomizationAction { Customization = summer });
        World.Execute(new ZoneCharacterChangedGenderAction { IsFemale = true });

        // The refused attempt leaves no event: the first one starts from Plain, and the second
        // starts from the summer look with the gender alone changed.
        Assert.Equal(
            [new(Plain, summer), new(summer, summer with { IsFemale = true })], World.Published<ZoneCharacterChangedCustomizationEvent>());
    }
}
