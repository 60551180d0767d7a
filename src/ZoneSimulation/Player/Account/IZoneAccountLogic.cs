/*
 * Separates reading from writing, so that holders of the data provider can't change language or
 * badge.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneAccountDataProvider
{
    string Language { get; }
    bool HasUnseenSupportToolMessage();
}

public interface IZoneAccountLogic : IZoneAccountDataProvider
{
    void SetUnseenSupportToolMessage(bool hasUnseenSupportToolMessage);
    void SetLanguage(string languageCode);
}
