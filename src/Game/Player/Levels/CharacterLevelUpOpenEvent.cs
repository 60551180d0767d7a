namespace Pallmere.Game.Player;

/// <summary>The experience bar has reached a new level and asks for its screen.</summary>
public readonly record struct CharacterLevelUpOpenEvent(int Level) : IMessage;
