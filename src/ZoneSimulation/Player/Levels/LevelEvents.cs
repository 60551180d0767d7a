/*
 * Report a reached level, a change of experience, and the player's later confirmation of a level.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneCharacterLevelUpInfoEvent(int Level) : IZoneEvent;
public readonly record struct ZoneCharacterLevelXpInfoEvent(int Level, int Xp, int PreviousXp, int XpToNextLevel) : IZoneEvent;
public readonly record struct ZoneLevelUpConfirmedEvent(int Level) : IZoneEvent;
