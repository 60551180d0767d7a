/*
 * Checks and stores the look and the name of the player's character. A look is made of a gender
 * flag and five keys, and a key's group tells which part it fills. SetCustomization and
 * EquipCustomization both test the locks first and then end in Wear, which stores the look and
 * publishes the event. Names take their own path through FindFaultOfName, which serves the
 * question IsValidName and the change SetCharacterName alike, so the two can't disagree.
 */
using SharpShuffleBag;
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>The name and the outfit of the player's character, and the outfits that the player owns.</summary>
public sealed class ZoneCharacterCustomizationLogic(
    IZoneLocator locator, IZoneSetWriteAccess<Key> unlocked, IZoneCharacterDataResolver character)
    : ZoneLogic(locator), IZoneCharacterCustomizationLogic
{
    /// <summary>
    /// Both limits are inclusive, so names of 4 and of 20 chars pass.
    /// </summary>
    public const int MinLength = 4;
    public const int MaxLength = 20;

    public bool IsFemale => character.IsFemale;

    public ZonePlayerCustomizationState Customization => character.Customization;

    public string CharacterName => character.Name;

    public bool IsValidName(string? characterName) => FindFaultOfName(characterName) == null;

    /// <summary>
    /// A look that is always unlocked needs no entry in the player's set, so that set alone doesn't
    /// tell what can be worn.
    /// </summary>
    public bool IsUnlocked(Key characterCustomization) =>
        Design.CharacterCustomizations.Get(characterCustomization).AlwaysUnlocked || unlocked.Contains(characterCustomization);

    public List<Key> GetCustomizations(Group group) =>
        ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.CharacterCustomization).FilteredList(type => ZoneKeyLookUp.IsInGroup(type, group));

    public List<Key> GetUnlockedCustomizations(Group group) => GetCustomizations(group).FindAll(IsUnlocked);

    /// <summary>
    /// A type may be in several groups. Only the five that stand for a part of the look count, and
    /// the first of them wins.
    /// </summary>
    public Group GetCustomizationGroupForItem(Key customizationType) => ZoneKeyLookUp.GetGroups(customizationType)
        .FirstOrDefault(group => group is Group.SkinTone or Group.HairColor or Group.HairStyle or Group.Face or Group.Outfit, Group.None);

    public ZonePlayerCustomizationState GetAlteredCustomization(ZonePlayerCustomizationState currentCustomization, Key customizationType) =>
        GetCustomizationGroupForItem(customizationType) switch
        {
            Group.SkinTone => currentCustomization with { SkinTone = customizationType },
            Group.HairColor => currentCustomization with { HairColor = customizationType },
            Group.HairStyle => currentCustomization with { HairStyle = customizationType },
            Group.Face => currentCustomization with { Face = customizationType },
            Group.Outfit => currentCustomization with { Outfit = customizationType },
            _ => throw Refusal($"Unhandled customization type {NameOf(customizationType)}"),
        };

    /// <summary>Returns an outfit for an invented player. It is never replayed, so the zone's random numbers aren't used.</summary>
    public ZonePlayerCustomizationState GetRandomCustomization()
    {
        var random = new SystemRandomSource();
        return new()
        {
            IsFemale = random.Range(0, 2) == 1,
            SkinTone = Pick(Group.SkinTone),
            HairColor = Pick(Group.HairColor),
            HairStyle = Pick(Group.HairStyle),
            Face = Pick(Group.Face),
            Outfit = Pick(Group.Outfit),
        };

        // Picks from the whole group, locked looks included. An empty group gives None instead of
        // an index error, and Range must exclude its upper bound, as three looks have only the
        // indexes 0 to 2.
        Key Pick(Group group) => GetCustomizations(group) is [_, ..] looks ? looks[random.Range(0, looks.Count)] : Key.None;
    }

    public void SetCustomization(ZonePlayerCustomizationState customization)
    {
        // An unchanged look ends here, without a lock check or an event.
        if (customization == Customization)
            return;

        EnsureUnlocked(customization.Face, customization.Outfit, customization.HairColor, customization.HairStyle, customization.SkinTone);
        Wear(customization);
    }

    public void SetGender(bool isFemale) => SetCustomization(Customization with { IsFemale = isFemale });

    /// <summary>
    /// Checks only the new part, unlike SetCustomization, which checks all five. Wearing the same
    /// part again still publishes an event.
    /// </summary>
    public void EquipCustomization(Key customizationType)
    {
        EnsureUnlocked(customizationType);
        // A type without a matching part is refused while the new look is built, before anything
        // is stored.
        Wear(GetAlteredCustomization(Customization, customizationType));
    }

    public void UnlockCustomization(Key characterCustomization)
    {
        if (!ZoneKeyLookUp.HasArchetypeType(characterCustomization, ZoneArchetype.CharacterCustomization))
            throw Refusal($"{NameOf(characterCustomization)} is not a customization!");

        // Unlocking twice is allowed and changes nothing.
        if (!unlocked.Contains(characterCustomization))
            unlocked.Add(characterCustomization);
    }

    public void SetCharacterName(string name)
    {
        if (FindFaultOfName(name) is { } fault)
            throw Refusal(fault);

        // The name is stored before the event and the quest progress, so whoever reacts to them
        // already reads the new one.
        character.Name = name;
        Publish(new ZoneCharacterNameChangedEvent());
        Locator.QuestSystems.ActionPerformed(Key.QuestActionChangePlayerName, Key.PlayerCharacter, CurrentStage, EntityId.Invalid, 1);
    }

    /// <summary>
    /// The order of the cases matters: null is caught first, so the letter test can't fail on it.
    /// "Ann" is too short, "Anna" passes and "Anna B" fails because of the space. Letters beyond A
    /// to Z, such as "ë", are accepted.
    /// </summary>
    private static string? FindFaultOfName(string? name) => name switch
    {
        null or { Length: < MinLength or > MaxLength } => $"Character name needs to have between {MinLength} and {MaxLength} chars",
        _ when !name.All(char.IsLetterOrDigit) => "Character name needs to consist only of letters and digits",
        _ => null,
    };

    private void EnsureUnlocked(params Key[] looks)
    {
        if (!Array.TrueForAll(looks, IsUnlocked))
            throw Refusal("Cannot equip locked CharacterCustomization");
    }

    private void Wear(ZonePlayerCustomizationState customization)
    {
        // The old look must be read before the write, or the event would carry the new one twice.
        var old = Customization;
        character.Customization = customization;
        Publish(new ZoneCharacterChangedCustomizationEvent(old, customization));
    }
}
