namespace Pallmere.Game.Player;

public interface IAccountService : IBaseService
{
    /// <summary>Called after each login, for platforms whose maker assigns an id to the device.</summary>
    void UpdateIdfv();
}

public sealed class AccountService : BaseService, IAccountService
{
    /// <summary>None of the game's platforms has such an id.</summary>
    public void UpdateIdfv() { }
}
