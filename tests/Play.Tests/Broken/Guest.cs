/*
 * Plays the game like a curious visitor and collects each click that is refused or has no visible
 * effect. The main loop waits for rest, sometimes changes the circumstances or causes a surprise,
 * and then picks a deed. Screen elements, objects in the world and Escape all end in the same
 * attempt, which compares the state before and after. Refusals arrive through messages and the log
 * while the attempt runs, and are kept in fields that it clears first. The waiting also learns
 * which parts move by themselves, so that they aren't mistaken for an answer.
 */
using Pallmere.Design;
using Pallmere.Design.Tests;

namespace Pallmere.Play.Tests;

/// <summary>
/// Waits until nothing moves, clicks one thing, and waits for the answer. It prefers things that it hasn't tried, and leaves a screen when
/// it has seen everything. A click that the game refuses or ignores is recorded as a fault.
/// </summary>
internal sealed class Guest(Player player, int seed, OpenedLinks links) : ICoreLoggerHandlerVerbose
{
    /// <summary>
    /// In seconds, like the patience with a server, because both are compared with a difference of
    /// Time.Now.
    /// </summary>
    private const float Patience = 2;

    // The game waits for an answer for 20 seconds.
    private const float PatienceWithServer = 22;
    private const int DeedsInOneFortune = 30;
    private const int DeedsBetweenSurprises = 20;
    private const int WorkOfAnHour = 60;

    // An element that changed this often without any input moves by itself.
    private const int Restless = 3;

    private static readonly (int Width, int Height)[] Windows = [(960, 1080), (1280, 720)];

    private readonly Random _random = new(seed);
    /// <summary>
    /// The surprises get a generator of their own, so that their draws don't shift the guest's
    /// choices for the same seed.
    /// </summary>
    private readonly Surprises _surprises = new(player, new Random(seed));
    /// <summary>
    /// These counts last for the whole visit and decide what is least tried, while the set below is
    /// emptied with each change of fortune.
    /// </summary>
    private readonly Dictionary<string, int> _tries = [];
    private readonly HashSet<string> _triedInThisFortune = [];
    /// <summary>
    /// Compared by reference, so that two parts that count as equal don't share a number.
    /// </summary>
    private readonly Dictionary<object, int> _changesAtRest = new(ReferenceEqualityComparer.Instance);
    private readonly Queue<string> _diary = new();
    /// <summary>
    /// The services that the guest last subscribed to. They differ from the player's after a
    /// restart.
    /// </summary>
    private MainInstaller? _services;
    private string? _refusal;
    private string? _unopened;
    /// <summary>
    /// Set when the world reports a click on one of its objects, which then owes more of an answer
    /// than a wobble.
    /// </summary>
    private bool _isHeard;

    public List<string> Finds { get; } = [];

    /// <summary>The connection to the server, if it is bad.</summary>
    public BadConnection? Connection { get; init; }

    public string LastDeeds => string.Join(" > ", _diary);

    private DateTime Now => player.Services.TimeService.GetDateTimeNow();

    private bool IsFree => player.IsInActiveZone && player.IsInMainHud;

    private string Screens => IsFree ? "the HUD" : string.Join(", ", Clickables().Select(ScreenOf).Distinct());

    public IEnumerator LookAround(int deeds)
    {
        player.ComesBackAfterQuitting = true;
        // The guest's own records contain more details about refused actions.
        player.Tolerate("The game refused");
        CoreLogger.AddHandler(this);
        for (var (deed, luck) = (1, 0); deed <= deeds; deed++)
        {
            yield return Rest();
            // In 200 deeds, changes fall due at deeds 30, 60 and so on up to 180, so there are up
            // to six. One that falls due away from the HUD waits for the next deed that starts
            // there.
            if (deed / DeedsInOneFortune > luck && IsFree)
            {
                yield return ChangeFortune(seed + ++luck);
                yield return Rest();
            }

            if (Connection?.MayChange() is { } change)
                Note(change);

            if (_random.Next(DeedsBetweenSurprises) == 0)
            {
                yield return BeSurprised();
                yield return Rest();
            }

            yield return NextDeed();
        }

        CoreLogger.RemoveHandler(this);
    }

    /// <summary>Clicks the middle of an element once.</summary>
    public IEnumerator Click(Component one)
    {
        var place = Player.PlaceOf(one.SceneObject);
        // Moving the pointer there can open a tooltip, which doesn't count as an answer.
        player.Robot.Move(place.X, place.Y);
        yield return Rest();
        // The tooltip or the pause may have removed or covered the element, and then nothing is
        // clicked or recorded. The name is taken before the click, because the element may be gone
        // afterwards.
        if (one.IsAlive() && Player.IsHit<IClickHandler>(one.SceneObject))
            yield return Try(NameOf(one), () => player.Click(place), () => one.IsAlive() && MayBeSilent(one));
    }

    public void Verbose(Enum tag, object? message, object? context)
    {
        // The log is the source for screens that don't open, so this depends on the wording of the
        // message. The first one since the start of the deed is kept.
        if ($"{message}".Contains(" refused to open "))
            _unopened ??= $"{message}";
    }

    public void VerboseFormat(Enum tag, object? context, string message, object?[] args) { }

    private static List<Component> Clickables() =>
    [
        .. LoadedScenes.FindAll<IClickHandler>().Cast<Component>()
            .Where(static one => one is not (ScrollView or InputField or EntityClickedEventDispatcher or Control { IsInteractable: false }))
            .Where(static one => Player.IsHit<IClickHandler>(one.SceneObject)),
    ];

    /// <summary>
    /// Returns whether a click may have no answer. Elements for dragging already react to the pointer, an option may already be selected,
    /// and the way to a visible place in a list leads nowhere.
    /// </summary>
    private static bool MayBeSilent(Component one) => one is DraggableView or Toggle { IsOn: true }
        || one.SceneObject.GetInParents<BaseCustomizationItemView>() is { } item && item.ItemData.Key == item.ListView.SelectedKey
        || one.SceneObject.GetInParents<CashShopPages>()?.TabButtons.Contains(one) == true
        || one.SceneObject.GetInParents<RankingListView>() is { } ranking && (one == ranking.ButtonRankingTop || one == ranking.ButtonRankingOwn)
        || one.SceneObject.GetInParents<TimedStageEventQuestMilestonesView>()?.StageButton == one
        || one.SceneObject.GetInParents<NpcGachaOverviewItemView>() is { SelectedFrame.ActiveSelf: true }
        || one.SceneObject.GetInParents<NpcGachaBuildingAssignmentView>() is { } slot
            && one.SceneObject.GetInParents<NpcGachaTownhallBuildingDetailScreen>() is { } building
            && building.NpcGachaTownhallDetailItemViews.Contains(slot) && slot.BoostType == building.SelectionBubble.BoostType
        || one is MergeTwoBoardItemView piece && piece == LoadedScenes.FindAll<MergeTwoGameView>()[0].SelectionInfoView.SelectedItemView;

    /// <summary>
    /// Returns whether Escape may have no effect. A text field first loses the focus, and some questions must be answered.
    /// </summary>
    private bool MayIgnoreEscape() =>
        TextInput.IsActive || player.IsOpen<LoadingScreen>() || player.Services.UiServiceWrapper.IsUiOpen(player.Services.SystemPopupService.IsViewANonClosablePopUp);

    /// <summary>
    /// Gives an empty text for an element that isn't under a UiPresenter.
    /// </summary>
    private static string ScreenOf(Component one) => $"{one.SceneObject.GetInParents<UiPresenter>()?.UiDefinition}";

    /// <summary>
    /// Builds the name under which an element is remembered, from the screen and the last four
    /// steps of its path. The stack turns the climb around, so A/B/C/D/E becomes "Screen: B/C/D/E".
    /// Items of a list with the same path share one name, and so count as one thing to try.
    /// </summary>
    private static string NameOf(Component one)
    {
        var names = new Stack<string>();
        for (var element = one.SceneObject; element != null && element.Get<UiPresenter>() == null; element = element.Parent)
            names.Push(element.Name);
        return $"{ScreenOf(one)}: {string.Join("/", names.TakeLast(4))}";
    }

    /// <summary>
    /// Only breaks ties between equally tried elements, where the way out comes last.
    /// </summary>
    private static bool LeadsOut(string name) => name.Contains("Close") || name.Contains("XButton") || name.Contains("Back");

    /// <summary>Subscribes to messages after each start.</summary>
    private void Listen()
    {
        // Without this check, each deed would add another subscription to the same hub.
        if (_services == player.Services)
            return;
        _services = player.Services;
        _services.MessageHub.Subscribe<ClickedOnWorldObjectEvent>(_ => _isHeard = true, this);
        _services.MessageHub.Subscribe<RefusedZoneActionEvent>(
            refusal => _refusal ??= $"the game refuses {refusal.Action.GetType().Name}: {refusal.Reason.Message}", this);
    }

    private IEnumerator ChangeFortune(int turn)
    {
        (string Name, Func<IEnumerator> Begin)[] ofTimeAndPlace =
        [
            ("three hours pass", () => player.Skip(TimeSpan.FromHours(3))),
            ("nine days pass", () => player.Skip(TimeSpan.FromDays(9))),
            ("two weeks away", () => player.Restart(TimeSpan.FromDays(14))),
            ("a journey", Travel),
            ("another window", Resize),
        ];
        // These gifts are only used offline, because a server wouldn't know about them.
        (string Name, Func<IEnumerator> Begin)[] gifts =
        [
            ("an hour's work is done", Work),
            ("no energy", () => Lose(Key.Energy, Key.MergeTwoEnergy)),
            ("no money", () => Lose(Key.SoftCurrency, Key.HardCurrency)),
            ("much money", () => Find(
                (Key.SoftCurrency, 20_000), (Key.HardCurrency, 20_000), (NewKeys.ChestKey, 3),
                (Key.IT_RiftKey, 1))),
            ("the fog lifts", LiftFog),
            ("a rift", EnterRift),
            ("a new level", RiseALevel),
        ];
        var fortunes = player.IsOnline ? ofTimeAndPlace : [.. ofTimeAndPlace, .. gifts];
        // The turn is the seed plus the number of changes so far, so a visit goes through the list
        // in order and the seed sets where it starts. Offline there are 12 entries, so seed 1
        // starts with turn 2, "two weeks away", and turn 14 comes back to it.
        var (name, begin) = fortunes[turn % fortunes.Length];
        Note(name);
        // The same elements may behave differently now, so they count as untried again.
        _triedInThisFortune.Clear();
        return begin();
    }

    /// <summary>
    /// Lets the simulated player play for a while, so that there are growing crops, rewards, levels and completed quests.
    /// </summary>
    private IEnumerator Work()
    {
        player.Give(Key.Energy, 200);
        var mind = new SimulatedPlayer(player.Zone, Now) { Whim = seed };
        // Ends after 60 deeds, or earlier when the simulated player has no idea left or wants to
        // go to another stage.
        for (var deed = 0; deed < WorkOfAnHour && mind.Decide(Now) is { } next and not ZoneSwitchStageAction; deed++)
        {
            player.LeaveToRules(next);
            yield return null;
        }

        // The game is restarted, because not everything in the world was told about the changes.
        yield return player.Restart();
    }

    private IEnumerator Lose(params Key[] purses)
    {
        // Takes the whole amount, so that 250 becomes 0, and leaves out purses that are already
        // empty.
        foreach (var purse in purses.Where(purse => player.AmountOf(purse) > 0))
            player.Arrange(game => game.ItemLogic.Deduct(purse, player.AmountOf(purse), useHardCurrency: false));
        yield return player.Wait(1);
    }

    private IEnumerator Find(params (Key Good, int Amount)[] goods)
    {
        Array.ForEach(goods, found => player.Give(found.Good, found.Amount));
        yield return player.Wait(1);
    }

    private IEnumerator LiftFog()
    {
        player.Arrange(game =>
        {
            foreach (var group in game.GameDesign.StageUnveilGroups.Where(group => group.StageId == player.CurrentStage).ToList())
                game.UnveilLogic.UnveilGroupCascading(group.Id, game.GetCurrentActionExecutionTime());
        });
        yield return player.Wait(1);
    }

    private IEnumerator EnterRift()
    {
        // Nothing happens if rifts are still locked or one is already open, although the diary
        // already mentions a rift.
        if (!player.Services.RiftsService.IsRiftsFeatureUnlocked() || player.Zone.RiftLogic.HasActiveRiftSlot())
            yield break;
        player.Befriend(Cast.Anton);
        player.Give(Key.IT_RiftKey, 1);
        // The friend, the key and the slots must be ready before the command below, which enters
        // slot 0 with Anton.
        player.Arrange(static game => game.RiftLogic.UpdateAvailableRiftSlots());
        player.Publish(new RiftsService.EnterRiftSlotCommand(0, [Cast.Anton]));
        yield return player.Wait(1);
    }

    private IEnumerator RiseALevel()
    {
        player.GiveLevel();
        yield return player.Wait(1);
    }

    private IEnumerator Resize()
    {
        // Goes from a width of 960 to 1280, and from any other width to 960, so the size changes
        // each time.
        var (width, height) = Windows.First(static size => size.Width != (int)Window.Size.X);
        player.Robot.Resize(width, height);
        yield return player.Wait(1);
    }

    private IEnumerator Travel()
    {
        // Without a goal to travel to, the guest stays where it is.
        if (_surprises.Depart() is not { } goal)
            yield break;
        yield return player.Until(() => player.CurrentStage == goal && player.IsInActiveZone);
        // The fog is lifted offline only, for the same reason as with the gifts.
        if (!player.IsOnline && player.Zone.StageLogic.GetStageType(goal) == ZoneStageType.Exploration)
            yield return LiftFog();
    }

    private IEnumerator BeSurprised()
    {
        if (!player.IsInActiveZone)
            yield break;
        var (name, begin) = _surprises.Draw();
        Note($"{name} on {Screens}");
        // The surprise is started but not waited for. The guest goes on after one frame, and the
        // rest that follows in the main loop lets things settle.
        begin();
        yield return null;
    }

    private IEnumerator NextDeed()
    {
        // The choice is made when this method is called, and only the chosen deed runs over
        // several frames.
        var choices = Clickables();
        var hasUntried = choices.Exists(one => !_triedInThisFortune.Contains(NameOf(one)));
        // In the HUD, an object in the world is clicked every other time on average, and each time
        // if no element is untried.
        if (IsFree && (!hasUntried || _random.Next(2) == 0))
            return ClickThing();
        // On a screen where everything has been tried, Escape is pressed three times out of four.
        // Otherwise a known element gets another click, because it may do something else by now.
        // With nothing to click, Escape is the only way on.
        if (choices.Count == 0 || !hasUntried && _random.Next(4) > 0)
            return Try($"Escape on {Screens}", Escape, MayIgnoreEscape);

        // The number of tries weighs most. An untried close button comes before a button tried
        // once, but after another untried button.
        return Click(choices.OrderBy(one => _tries.GetValueOrDefault(NameOf(one))).ThenBy(one => LeadsOut(NameOf(one)))
            .ThenBy(_ => _random.Next()).First());
    }

    private IEnumerator Escape()
    {
        player.Robot.Hit(KeyCode.Escape);
        yield return null;
    }

    private IEnumerator ClickThing()
    {
        // The object is chosen by its type first, because the guest would otherwise mostly click weeds.
        var things = player.Entities.GroupBy(player.TypeOf).OrderBy(type => _tries.GetValueOrDefault(GameEnum.GetName(type.Key)))
            .ThenBy(static type => type.Count()).ThenBy(_ => _random.Next()).First().ToList();
        var entity = things[_random.Next(things.Count)];
        var name = GameEnum.GetName(player.TypeOf(entity));
        // Counted before it is clear whether the object can be reached, so that the guest doesn't
        // choose an unreachable type again and again. An actual click counts once more in Try.
        _tries[name] = _tries.GetValueOrDefault(name) + 1;
        if (!player.Services.GameWorldReferenceService.TryGetWorldReference(entity, out var thing))
            yield break;
        yield return player.LookAt(thing.Transform.Position);
        yield return Rest();
        // While the camera moved and things came to rest, a screen may have opened or the object
        // may have disappeared.
        if (!IsFree || !thing.IsAlive() || player.FindPixelOf(thing) is not { } pixel)
            yield break;

        // For a decoration, the wobble is enough of an answer.
        var wobbling = thing.SceneObject.GetAllInChildren<ClickableObject>().ConvertAll(static one => one.FeedbackTransform ?? one.Transform);
        var hasWobbled = false;
        // Before the click nothing has wobbled, so this excuse only holds afterwards, and only if
        // the world didn't report the click.
        yield return Try(name, Click, () => hasWobbled && !_isHeard);

        IEnumerator Click()
        {
            yield return player.Click(pixel);
            // A wobble is brief and may be over when the answer is judged, so the scale is watched
            // in each of the frames after the click.
            for (var frame = 0; frame < 6; frame++)
            {
                yield return null;
                hasWobbled |= wobbling.Exists(static one => one.LocalScale != Vector3.One);
            }
        }
    }

    /// <summary>
    /// Carries out a deed and judges the answer. A refusal is recorded even if something changed,
    /// and silence only if it can't be excused. The name of the deed serves for counting, for the
    /// diary and for the report.
    /// </summary>
    private IEnumerator Try(string deed, Func<IEnumerator> act, Func<bool> mayBeSilent)
    {
        _tries[deed] = _tries.GetValueOrDefault(deed) + 1;
        _triedInThisFortune.Add(deed);
        Note(deed);
        Listen();
        // Cleared just before the deed, so that messages from a surprise or an earlier deed aren't
        // blamed on this one.
        _refusal = null;
        _unopened = null;
        _isHeard = false;
        // Asked before and after the deed, because the click can change the reason. A toggle that
        // was already on may be silent, and an object may wobble only after the click.
        var isSilent = mayBeSilent();
        var before = new Sight(player);
        var run = player.Robot;
        var wasInZone = player.IsInActiveZone;
        var pages = links.Count;
        // A copy is needed, because the list is compared with the open views after the click.
        var views = player.OpenViews.ToList();
        yield return act();
        // Looks every three frames and stops at the first answer, so the full 2 or 22 seconds pass
        // only when nothing happens.
        for (var start = Time.Now; !IsAnswered() && Time.Now - start < (Connection == null ? Patience : PatienceWithServer);)
            yield return player.Robot.Frames(3);

        // Kept before the extra frames, because a short reaction may be gone after them. Those
        // frames give a late refusal the time to arrive.
        var isAnswered = IsAnswered();
        yield return player.Robot.Frames(5);
        // A screen that was due, such as the end of an event, may come instead of the one that the click should open.
        if (player.IsInMainHud || !player.OpenViews.Except(views).Any())
            _refusal ??= _unopened;
        if (_refusal != null)
            yield return Report(deed, _refusal);
        else if (!isAnswered && !isSilent && !mayBeSilent())
            yield return Report(deed, "nothing comes of it");

        // A different robot, a change of zone, a link or other views are enough of an answer.
        // Otherwise the sight must differ in a part that doesn't move by itself.
        bool IsAnswered() =>
            player.Robot != run || player.IsInActiveZone != wasInZone || links.Count != pages || !player.OpenViews.SequenceEqual(views)
            || new Sight(player).Differences(before).Exists(IsCalm);
    }

    private IEnumerator Report(string deed, string fault)
    {
        Finds.Add($"{deed}: {fault}\n  The last deeds: {LastDeeds}");
        // The find has already been added, so the first picture for seed 3 is named find-3-1.
        yield return player.Picture($"find-{seed}-{Finds.Count}");
    }

    private void Note(string deed)
    {
        _diary.Enqueue(deed);
        // Keeps the last eight notes, which are enough to follow the way to a find.
        if (_diary.Count > 8)
            _diary.Dequeue();
    }

    /// <summary>
    /// Waits until two looks, ten frames apart, show the same apart from restless parts. After 40
    /// looks it goes on regardless, so constant movement can't hold up the visit.
    /// </summary>
    private IEnumerator Rest()
    {
        yield return player.Until(() => player.IsInActiveZone || Clickables().Count > 0, 60, "the game to go on");
        for (var look = 0; look < 40; look++)
        {
            var before = new Sight(player);
            yield return player.Robot.Frames(10);
            // Work that is still queued may open something soon, so even an unchanged sight isn't
            // rest yet. Such a look counts towards the 40.
            if (player.Services.InteractionQueueService is { IsActive: true } work && work.HasQueuedInteractions())
                continue;
            var changes = new Sight(player).Differences(before).FindAll(IsCalm);
            if (changes.Count == 0)
                yield break;
            // The first 13 looks are left to ordinary animations. A part that keeps moving is then
            // counted at looks 13, 14 and 15, ignored from the third count on, and the rest ends
            // at look 16.
            if (look > 12)
                changes.ForEach(part => _changesAtRest[part] = _changesAtRest.GetValueOrDefault(part) + 1);
        }
    }

    /// <summary>
    /// The counts aren't reset, so a part once found restless is no longer accepted as an answer
    /// either.
    /// </summary>
    private bool IsCalm(object part) => _changesAtRest.GetValueOrDefault(part) < Restless;
}
