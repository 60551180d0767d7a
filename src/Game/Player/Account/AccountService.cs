namespace Pallmere.Game.Player;

public interface IAccountService : IBaseService
{
    /// <summary>Called after each login, for platforms that give a maker an id for the device.</summary>
    void UpdateIdfv();
}

public sealed class AccountService : BaseService, IAccountService
{
    /// <summary>No platform of the game has such an id to send.</summary>
    public void UpdateIdfv() { }
}
