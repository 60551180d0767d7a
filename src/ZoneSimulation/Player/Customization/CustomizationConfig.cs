/*
 * Describes one look, which AlwaysUnlocked makes usable without being owned.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneCharacterCustomizationConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public bool AlwaysUnlocked;
}
