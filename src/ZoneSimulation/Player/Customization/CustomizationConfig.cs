namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneCharacterCustomizationConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public bool AlwaysUnlocked;
}
