namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public interface IZoneBoostConfig : IZoneKeyConfig
{
    /// <summary>What the boost applies to.</summary>
    Key Target { get; }
}
