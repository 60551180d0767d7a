/*
 * Checks how ZoneActionFilePersistenceService writes and reads the offline save: when it writes,
 * what it does if a file is blocked or damaged, and what the player is told. Each snapshot of the
 * simulation carries a running number as the key of its current stage. Reading the save back
 * through the hub therefore tells which snapshot is in the file. Most tests cause a write with
 * Cause, disturb the file and then compare Saved with the expected number and the list of notices.
 */
namespace Pallmere.Game.Tests;

public sealed class OfflineSaveTests : QueueStage
{
    private readonly List<string> _notices = [];
    private readonly string _path;
    private readonly ZoneActionFilePersistenceService _saves;
    private bool _isRunning = true;
    /// <summary>
    /// Counts the snapshots taken, not the files written. A write that fails uses up a number as
    /// well.
    /// </summary>
    private int _writes;

    public OfflineSaveTests()
    {
        _path = Folder.File(ZoneActionFilePersistenceService.SimulationSaveFileName);
        _saves = new ZoneActionFilePersistenceService
        {
            MessageHub = Hub, TickProvider = Ticks, NetworkInfoService = Network, ZoneActionQueueService = Queue,
            FilePersistenceService = new FilePersistenceService(),
            CrashtrackingLogService = Answers.Idle<ICrashtrackingLogService>(),
            SystemPopupService = Answers.Of<ISystemPopupService>((nameof(ISystemPopupService.OpenNoticePopup), Notice)),
            ZoneSimulationService = Answers.Of<IZoneSimulationService>(
                (nameof(IZoneSimulationService.IsRunning), _ => _isRunning),
                (nameof(IZoneSimulationService.GetSimulationJsonSnapshot), _ => Game(++_writes))),
        };
        _saves.Start();
        // The constructor already reports the farm as ready, since nothing is saved before that.
        // Tests of the time before must first end the simulation.
        Hub.Publish(new ReadyToPlayEvent());
    }

    /// <summary>
    /// Several occasions send more than one signal, such as two server actions or background
    /// followed by exit, and must still lead to a single write.
    /// </summary>
    [Theory]
    [InlineData("batch")]
    [InlineData("server action")]
    [InlineData("action that no queue collects")]
    [InlineData("background")]
    [InlineData("quit")]
    [InlineData("end of the simulation")]
    public void Offline_and_only_there_the_game_is_saved_once_for(string occasion)
    {
        Cause(occasion);
        Assert.Equal(1, Saved());
        Assert.False(Queue.HasQueuedZoneActionsOrBatch());

        // Online, the same occasion takes no further snapshot. The queue keeps what it has
        // collected, because the save no longer takes it over.
        GoOnline();
        Cause(occasion);
        Assert.Equal(1, _writes);
        Assert.Equal(occasion is "batch" or "quit" or "end of the simulation", Queue.HasQueuedZoneActionsOrBatch());
    }

    [Fact]
    public void Without_a_simulation_nothing_is_written()
    {
        _isRunning = false;
        Cause("background");
        Cause("batch");
        Assert.False(File.Exists(_path));
    }

    /// <summary>
    /// The end of the simulation writes number 1 and closes the save for writing. What happens then
    /// is held back until the farm is ready again, and ReadyToPlayEvent writes it at once as number
    /// 2.
    /// </summary>
    [Fact]
    public void Nothing_is_written_until_the_farm_stands()
    {
        Cause("end of the simulation");
        Cause("batch");
        Cause("background");
        Hub.Publish(new ZoneSimulationStoppingEvent());
        Assert.Equal(1, Saved());

        Hub.Publish(new ReadyToPlayEvent());
        Assert.Equal(2, Saved());
    }

    /// <summary>
    /// After an error screen a ReadyToPlayEvent is not enough to allow writing. A RestartGameAction
    /// has to come first, so that a broken state does not replace the good save.
    /// </summary>
    [Fact]
    public void What_stands_behind_an_error_screen_is_not_written_before_a_start_succeeds()
    {
        Cause("end of the simulation");
        Hub.Publish(new ErrorScreenOpenedEvent("No way on"));
        Hub.Publish(new ReadyToPlayEvent());
        Cause("batch");
        Assert.Equal(1, Saved());

        Hub.Publish(new RestartGameAction());
        Hub.Publish(new ReadyToPlayEvent());
        Assert.Equal(2, Saved());
    }

    [Fact]
    public void A_failed_write_keeps_the_old_file_is_told_once_and_is_tried_again()
    {
        Cause("batch");
        // A folder with the name of the save plus ".new" makes writing fail while the save itself
        // stays readable.
        var obstacle = Directory.CreateDirectory(_path + ".new");
        Cause("batch");
        Cause("batch");
        Assert.Equal(1, Saved());
        Assert.Equal(["ui.save.writeDenied"], _notices);

        obstacle.Delete();
        Cause("batch");
        // Numbers 2 and 3 were used up by the failed attempts, so the first write that succeeds
        // again is 4.
        Assert.Equal(4, Saved());
    }

    /// <summary>
    /// A lock of 2 seconds is bridged by the retries, without a notice and without another action.
    /// After 8 seconds the player has been told and the retries are over, so it takes a new action
    /// to cause a write.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(8, true)]
    public void While_another_program_has_the_save_open_it_is_tried_each_second_before_the_player_hears_of_it(int seconds, bool isTold)
    {
        Cause("batch");
        using (File.Open(_path, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Act();
            Pass(seconds);
        }

        Assert.Equal(isTold ? ["ui.save.writeHeld"] : [], _notices);
        if (isTold)
            Act();
        Pass(2);
        // Compares with the counter and not with a fixed number, as the retries take snapshots of
        // their own.
        Assert.Equal(_writes, Saved());
    }

    [Fact]
    public void A_game_that_ends_waits_for_a_program_that_has_its_save_open()
    {
        Cause("batch");
        var held = File.Open(_path, FileMode.Open, FileAccess.Read, FileShare.None);
        // Cause blocks this thread until the save is written, so the file has to be released from
        // another one. That takes a real timer; the clock of the tests would stand still
        // meanwhile.
        using var release = new Timer(_ => held.Dispose(), null, 1200, Timeout.Infinite);
        Cause("quit");
        Assert.Equal(_writes, Saved());
        Assert.Empty(_notices);
    }

    /// <summary>
    /// TrySave returns null if nothing is left to save, and then takes no snapshot. The failed
    /// attempt is number 2 and the repeated one number 3. The caller gets the failure as a result,
    /// so no notice is opened.
    /// </summary>
    [Fact]
    public void Who_asks_whether_all_is_saved_has_it_tried_again_and_hears_it_without_a_notice()
    {
        Cause("batch");
        Assert.Null(_saves.TrySave());
        Assert.Equal(1, Saved());

        Act();
        var obstacle = Directory.CreateDirectory(_path + ".new");
        Assert.NotNull(_saves.TrySave());
        obstacle.Delete();
        Assert.Null(_saves.TrySave());
        Assert.Equal(3, Saved());
        Assert.Empty(_notices);
    }

    /// <summary>
    /// The copy is made in both cases, but the notice appears only for true. Two starts and a batch
    /// must not lead to a second copy, which would hold the newer save and not the one that was
    /// read.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_save_with_unknown_things_is_copied_before_the_next_write_and_the_player_hears_of_it_once(bool isMissed)
    {
        Cause("batch");
        Hub.Publish(new ZoneSimulationStoppingEvent());
        var old = File.ReadAllText(_path);

        _saves.KeepWhatWasRead(isMissed);
        Hub.Publish(new ReadyToPlayEvent());
        Hub.Publish(new ReadyToPlayEvent());
        Cause("batch");

        Assert.Equal(isMissed ? ["ui.save.unknownThings"] : [], _notices);
        Assert.Equal([old], Directory.GetFiles(DataFolder.Path, "*.kept*").Select(File.ReadAllText));
        Assert.NotEqual(old, File.ReadAllText(_path));
    }

    /// <summary>
    /// The count needs two failures in a row, each within a minute of the start: 0 and 59 seconds
    /// count, 61 do not. A farm that then stands for more than a minute clears it.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(59, true)]
    [InlineData(61, false)]
    public void Two_farms_that_fail_before_they_have_stood_for_a_minute_are_one_too_many(int seconds, bool keepsFailing)
    {
        for (var start = 0; start < 2; start++)
        {
            Assert.False(_saves.KeepsFailing);
            Pass(seconds);
            Hub.Publish(new ErrorScreenOpenedEvent("No way on"));
            TestFolder.Restart();
            Hub.Publish(new ZoneSimulationStoppingEvent());
            Hub.Publish(new ReadyToPlayEvent());
        }

        Assert.Equal(keepsFailing, _saves.KeepsFailing);
        Pass(61);
        Assert.False(_saves.KeepsFailing);
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("\0\0\0\0\0\0")]
    [InlineData("""{"stages":[{}],"player":{"curr""")]
    [InlineData("""{"stages":[{}]}""")]
    [InlineData("""{"stages":[],"player":{}}""")]
    [InlineData("{\"stages\":[{}\0\0\0\0\0\0],\"player\":{}}")]
    public void A_damaged_save_is_set_aside_for_its_backup_and_the_player_is_told_once(string damage)
    {
        // The second WriteText turns the first text into the backup, so the save is damaged and
        // its backup holds number 7.
        SafeFile.WriteText(_path, Game(7));
        SafeFile.WriteText(_path, damage);

        Assert.Equal(7, Saved());
        // The first read has already put the backup in place of the damaged file. The second finds
        // a good save, and so the player is told once.
        Assert.Equal(7, Saved());
        Hub.Publish(new ReadyToPlayEvent());
        Hub.Publish(new ReadyToPlayEvent());
        Assert.Equal(["ui.save.restored"], _notices);
        Assert.Equal(damage, File.ReadAllText(_path + ".damaged1"));
    }

    /// <summary>
    /// Trailing zeros are cut off and not treated as damage. Falling back to the backup would give
    /// 6.
    /// </summary>
    [Fact]
    public void Zeros_behind_the_end_of_a_save_do_no_harm()
    {
        SafeFile.WriteText(_path, Game(6));
        SafeFile.WriteText(_path, Game(7) + "\0\0\0\0");

        Assert.Equal(7, Saved());
        Hub.Publish(new ReadyToPlayEvent());
        Assert.Empty(_notices);
    }

    /// <summary>
    /// The folder blocks the repair, not the reading. The damaged file stays where it is and is not
    /// set aside, yet the answer comes from the backup.
    /// </summary>
    [Fact]
    public void Where_a_damaged_save_cannot_be_replaced_its_backup_is_played_all_the_same()
    {
        SafeFile.WriteText(_path, Game(7));
        SafeFile.WriteText(_path, "damage");
        Directory.CreateDirectory(_path + ".new");

        Assert.Equal(7, Saved());
        Assert.Equal("damage", File.ReadAllText(_path));
        Assert.False(File.Exists(_path + ".damaged1"));
    }

    [Fact]
    public void With_its_backup_damaged_too_there_is_no_save_and_later_writes_touch_neither()
    {
        SafeFile.WriteText(_path, "old");
        SafeFile.WriteText(_path, "new");
        Assert.Null(Read(null));
        Hub.Publish(new ReadyToPlayEvent());
        Cause("batch");
        // A second write would push the first into the backup's place, so two are needed to show
        // that both damaged files are out of the way.
        Cause("batch");

        Assert.Equal(["ui.save.lost"], _notices);
        Assert.Equal(["new", "old"], Directory.GetFiles(DataFolder.Path, "*.damaged*").Order().Select(File.ReadAllText));
    }

    /// <summary>
    /// The read is requested once. While the file is held no answer comes, not even an empty one,
    /// since that would look like a missing save; the service tries again until it can read.
    /// </summary>
    [Fact]
    public void A_save_that_another_program_holds_is_left_alone_and_read_as_soon_as_that_is_over()
    {
        Cause("batch");
        var answers = Heard<ZoneStateContainerReadEvent>();
        using (File.Open(_path, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Hub.Publish(new RequestZoneStateContainerRead());
            Pass(2);
            Assert.Empty(answers);
        }

        Pass(2);
        Assert.Equal(1, Assert.Single(answers).Container!.Player.CurrentStage.Key);
    }

    [Fact]
    public void A_save_that_comes_with_the_game_wins_over_the_players_own()
    {
        Cause("batch");
        // The name in the request is the part of the resource path behind the folder. A request
        // with null reads the player's own file.
        BuiltInResources.Add("IncludedOfflineSaveStates/late", () => new TextAsset("late", System.Text.Encoding.UTF8.GetBytes(Game(99))));
        Assert.Equal(99, Read("late")!.Player.CurrentStage.Key);
    }

    /// <summary>
    /// Builds the smallest save that counts as whole, with one stage and a player. The number is
    /// stored as the key of the current stage, where Saved finds it.
    /// </summary>
    private static string Game(int number) =>
        PallmereJsonConvert.SerializeObject(new ZoneStateContainer([new ZoneStageState()], new ZonePlayerState { CurrentStage = new(number) }, []));

    private object? Notice(object?[] arguments)
    {
        _notices.Add((string)arguments[0]!);
        return null;
    }

    /// <summary>
    /// Returns the number of the snapshot in the save. It goes through the service, so reading can
    /// also repair a damaged file, and it fails if there is no save.
    /// </summary>
    private int Saved() => Read(null)!.Player.CurrentStage.Key;

    /// <summary>
    /// Listens before it asks, because the answer is expected during Publish. Null as the result
    /// means that there is no usable save; Assert.Single fails if no answer has come at all.
    /// </summary>
    private ZoneStateContainer? Read(string? name)
    {
        var answers = Heard<ZoneStateContainerReadEvent>();
        Hub.Publish(new RequestZoneStateContainerRead(name));
        return Assert.Single(answers).Container;
    }

    /// <summary>
    /// Brings about one of the named occasions for saving. Each makes a change first, except
    /// "background", which sends only the signals of the app.
    /// </summary>
    private void Cause(string occasion)
    {
        switch (occasion)
        {
            case "batch":
                Act();
                // Gives the queue time to collect the action into a batch, which is what triggers
                // the write.
                Pass(2);
                break;
            case "server action":
                Hub.Publish(new ExecutedServerActionEvent(new ZoneTestAction()));
                Hub.Publish(new ExecutedServerActionEvent(new ZoneTestAction()));
                Pass(0.1);
                break;
            case "action that no queue collects":
                // With the queue stopped no batch is formed, so the action itself has to lead to
                // the save.
                Queue.StopUpdating();
                Act();
                Pass(0.1);
                break;
            case "background":
                Tell(AppLifecycle.ToBackground);
                Tell(AppLifecycle.Exit);
                break;
            case "quit":
                Act();
                Tell(AppLifecycle.Exit);
                break;
            // Takes "end of the simulation" and also any name not listed above.
            default:
                Act();
                Hub.Publish(new ZoneSimulationStoppingEvent());
                break;
        }
    }
}
