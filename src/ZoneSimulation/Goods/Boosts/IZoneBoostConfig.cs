namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public interface IZoneBoostConfig : IZoneKeyConfig
{
    /// <summary>The type that the boost applies to.</summary>
    Key Target { get; }
}
