namespace Pallmere.Game.Diagnostics;

/// <summary>Asks for the player's consent to tracking.</summary>
public interface IConsentManagementService : IBaseService;
