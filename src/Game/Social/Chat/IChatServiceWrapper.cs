namespace Pallmere.Game.Social;

/// <summary>The game's side of the chat.</summary>
public interface IChatServiceWrapper : IBaseService;
