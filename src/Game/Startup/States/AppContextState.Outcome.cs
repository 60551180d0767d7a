namespace Pallmere.Game.Startup;

// This part shows the player what has come of a request whose answer was lost.
public sealed partial class AppContextState
{
    private static readonly Key[] Counters = [Key.HardCurrency, Key.SoftCurrency, Key.Energy, Key.MergeTwoEnergy];

    private void TellOutcomeAfterLoading()
    {
        // Both counts are for the same moment, because energy also grows by itself.
        var account = NetworkService.AccountId;
        var now = TimeProvider.GetDateTimeNow();
        var known = CountGoods(now);
        MessageHub.SubscribeOnce<ReadyToPlayEvent>(_ => Tell(), this);

        void Tell()
        {
            var arrived = CountGoods(now)
                .Select(good => new ZoneIntData(good.Key, good.Value - known.GetValueOrDefault(good.Key)))
                .Where(static good => good.Value > 0)
                .ToList();
            var stages = InfoService.Player.Stage;
            if (arrived.Count > 0 && NetworkService.AccountId == account)
            {
                MessageHub.PublishDeferred(
                    new OpenRewardScreenCommand(arrived, Loca.GetText("ui.connection.arrived"), RewardAlreadyApplied: true));
            }
            else if (!stages.IsStageClosed(stages.CurrentStage, TimeProvider.GetDateTimeNow()))
            {
                // In a closed stage, the player is told so, or led on to the next maze.
                SystemPopupService.OpenNoticePopup("ui.connection.interrupted");
            }
        }
    }

    /// <summary>Counts everything that the answer to a request can bring.</summary>
    private Dictionary<Key, int> CountGoods(DateTime now)
    {
        var player = InfoService.Player;
        var cards = player.NpcGachaNpcInfo.GetAvailableNpcs()
            .Select(friend => new ZoneIntData(friend, player.NpcGachaInfo.GetNpcShardsByNpcType(friend).Value));
        var prizes = player.RewardOverview.GetAllItems().Select(static prize => new ZoneIntData(prize.ZoneType, prize.Amount));
        return Counters.Select(type => new ZoneIntData(type, player.Items.GetAmount(type, now)))
            .Concat(player.Storage.GetAllStorageItems()).Concat(cards).Concat(prizes)
            .GroupBy(static good => good.ZoneType)
            .ToDictionary(static good => good.Key, static good => good.Sum(static entry => entry.Value));
    }
}
