namespace Pallmere.Game.Player;

/// <summary>Published when the experience bar has reached a new level, in order to open the level's screen.</summary>
public readonly record struct CharacterLevelUpOpenEvent(int Level) : IMessage;
