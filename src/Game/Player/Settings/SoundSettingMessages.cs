/*
 * Announces over the message hub whether music or sound effects are now muted.
 */
namespace Pallmere.Game.Player;

public readonly record struct MusicSettingChangedEvent(bool IsMusicMutedNow) : IMessage;

public readonly record struct SoundEffectsSettingChangedEvent(bool AreSoundEffectsMutedNow) : IMessage;
