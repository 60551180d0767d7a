/*
 * Reads and writes language and badge directly in the character's data, without a copy of its own.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneAccountLogic(IZoneLocator locator, IZoneCharacterDataResolver character) : ZoneLogic(locator), IZoneAccountLogic
{
    public string Language => character.Language;

    public bool HasUnseenSupportToolMessage() => character.HasUnseenSupportToolMessage;

    public void SetLanguage(string languageCode) => character.Language = languageCode;

    /// <summary>
    /// Publishes even if the value is unchanged, so listeners must cope with repeated events.
    /// </summary>
    public void SetUnseenSupportToolMessage(bool hasUnseenSupportToolMessage)
    {
        character.HasUnseenSupportToolMessage = hasUnseenSupportToolMessage;
        Publish(new SupportToolMessageBadgeChangedEvent(hasUnseenSupportToolMessage));
    }
}
