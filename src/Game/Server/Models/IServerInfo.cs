/*
 * Gathers the models of server-backed features, so that a screen can reach them through one
 * object. The maze and tile events share the type MapEventModel, and the multi-stage event and
 * rifts share EventModel, so only the property tells them apart.
 */
namespace Pallmere.Game.Server;

/// <summary>Gives screens access to what only the server knows or decides.</summary>
public interface IServerInfo
{
    IGuildInfo GuildInfo { get; }

    IPlayerInfo PlayerInfo { get; }

    ChestEventModel ChestEventModel { get; }

    RandomTreasureModel RandomTreasureModel { get; }

    MapEventModel MazeEventModel { get; }

    MapEventModel TileEventModel { get; }

    EventModel MultiStageEventModel { get; }

    FriendReferralModel FriendReferralModel { get; }

    NpcGachaModel NpcGachaModel { get; }

    AnnouncementModel AnnouncementModel { get; }

    MarketChallengeModel MarketChallengeModel { get; }

    ProceduralStageModel ProceduralStageModel { get; }

    EventModel RiftsModel { get; }
}
