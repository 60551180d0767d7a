namespace Modules.ZoneSimulation.Logic;

public interface IZoneCharacterCustomizationDataProvider
{
    bool IsFemale { get; }
    ZonePlayerCustomizationState Customization { get; }
    string CharacterName { get; }
    bool IsValidName(string characterName);
    bool IsUnlocked(ZoneTypeNames.Key characterCustomization);
    List<ZoneTypeNames.Key> GetUnlockedCustomizations(ZoneTypeNames.Group group);
    List<ZoneTypeNames.Key> GetCustomizations(ZoneTypeNames.Group group);
    ZonePlayerCustomizationState GetAlteredCustomization(
        ZonePlayerCustomizationState currentCustomization, ZoneTypeNames.Key customizationType);
    ZoneTypeNames.Group GetCustomizationGroupForItem(ZoneTypeNames.Key customizationType);
    ZonePlayerCustomizationState GetRandomCustomization();
}

public interface IZoneCharacterCustomizationLogic : IZoneCharacterCustomizationDataProvider
{
    void SetCustomization(ZonePlayerCustomizationState customization);
    void EquipCustomization(ZoneTypeNames.Key customizationType);
    void SetCharacterName(string name);
    void SetGender(bool isFemale);
    void UnlockCustomization(ZoneTypeNames.Key characterCustomization);
}
