/*
 * Separates questions about looks and names from the calls that change them.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneCharacterCustomizationDataProvider
{
    bool IsFemale { get; }
    ZonePlayerCustomizationState Customization { get; }
    string CharacterName { get; }
    bool IsValidName(string characterName);
    bool IsUnlocked(Key characterCustomization);
    List<Key> GetUnlockedCustomizations(ZoneTypeNames.Group group);
    List<Key> GetCustomizations(ZoneTypeNames.Group group);
    /// <summary>
    /// Returns a changed copy and stores nothing, which suits a preview. Whether the look is
    /// unlocked isn't checked.
    /// </summary>
    ZonePlayerCustomizationState GetAlteredCustomization(
        ZonePlayerCustomizationState currentCustomization, Key customizationType);
    /// <summary>
    /// Returns None for a type that fits none of the five parts of a look.
    /// </summary>
    ZoneTypeNames.Group GetCustomizationGroupForItem(Key customizationType);
    ZonePlayerCustomizationState GetRandomCustomization();
}

public interface IZoneCharacterCustomizationLogic : IZoneCharacterCustomizationDataProvider
{
    void SetCustomization(ZonePlayerCustomizationState customization);
    /// <summary>
    /// Changes the one part that the type belongs to and keeps the others.
    /// </summary>
    void EquipCustomization(Key customizationType);
    void SetCharacterName(string name);
    void SetGender(bool isFemale);
    void UnlockCustomization(Key characterCustomization);
}
