namespace Pallmere.Game.Hud;

/// <summary>Knows what the HUD has to show next.</summary>
public interface IMainHudService : IBaseService
{
    void SetShowMergeTwoBoardAfterLoginInHomeStage();
}
