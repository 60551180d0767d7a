/*
 * Checks the pictures that the game takes of its own models for icons and portraits: how they
 * look, in which order they are taken, and when they are kept or taken again. Requests go through
 * the texture service, which answers by callback, at once if the picture is at hand and later if
 * it has to be taken. Most checks compare raw pixels of four bytes each, read from the texture by
 * PixelsOf or from the cache file by FileOf. NameOf ties a type to its texture's name and its
 * file's path.
 */
namespace Pallmere.Play.Tests;

public class PhotographTests
{
    [Fact]
    public void Every_building_and_person_fills_an_outlined_picture()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var types = ZoneKeyLookUp.GetZoneTypes(ZoneTypeNames.Group.GenerateTexture).ToList();
            var pictures = new List<Texture?>();
            types.ForEach(type => player.Services.AssetService.LoadAsset<Texture>(type, AssetCategory.Icon, pictures.Add));
            // Callbacks fill the list in the order the pictures arrive, so it doesn't match the
            // order of types. The time allowed is one second for each type.
            yield return player.Until(() => pictures.Count == types.Count, seconds: types.Count);

            ShowSheet(player, types);
            yield return player.Picture("photographs");
            Assert.Contains(Key.Bakery, types);
            var barn = PixelsOf(pictures.Single(picture => picture!.Name == NameOf(Key.Barn))!).Chunk(4);
            // A pixel counts as red if its first value is above 120 and over 1.8 times its second.
            // With 150 and 80 it counts, as the limit is 144, but with 150 and 90 the limit is
            // 162.
            Assert.True(barn.Count(static pixel => pixel[0] > 120 && pixel[0] > 1.8f * pixel[1]) > 2000, "The barn isn't red.");
            foreach (var picture in pictures)
            {
                var pixels = PixelsOf(picture!);
                var side = picture!.Width;
                // Holds the indices of pixels that are more than half opaque, in rising order. The
                // picture has to be square, since its width stands for both sides.
                var covered = Enumerable.Range(0, side * side).Where(i => pixels[4 * i + 3] > 128).ToList();
                var across = covered.Max(i => i % side) - covered.Min(i => i % side);
                // Indices grow row by row, so first and last give the height. With a side of 100,
                // indices 510 and 9670 lie in rows 5 and 96, and 9160 / 100 gives 91, just over
                // the 90 that is needed.
                var up = (covered[^1] - covered[0]) / side;
                Assert.True(Math.Max(across, up) > 0.9f * side && across < side - 1, $"{picture.Name} covers {across} x {up} of {side}.");
                // The last covered pixel lies in the topmost row, where the outline has to be
                // dark.
                Assert.True(pixels[4 * covered[^1]] < 110, $"{picture.Name} has no dark line on top.");
            }
        }
    }

    [Fact]
    public void A_picture_is_taken_once_urgent_ones_first_and_comes_from_disk_after_a_restart_unless_its_file_is_damaged()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var answers = new List<Sprite?>();
            // Barn is asked for last but must be answered first, because one of its callbacks
            // raises its priority to 5. The other returns the priority it is given and mustn't
            // undo that.
            Array.ForEach([Key.Dairy, Key.Dairy, Key.Barn], Ask);
            var urgent = (Func<int, int>)(static _ => 5);
            var hidden = (Func<int, int>)(static priority => priority);
            Array.ForEach([urgent, hidden],
                ask => player.Services.TextureGenerationService.RegisterUpdateCaptureTaskPriorityCallback(Key.Barn, ask));
            yield return player.Until(() => answers.Count == 3);
            Assert.Equal([NameOf(Key.Barn), NameOf(Key.Dairy), NameOf(Key.Dairy)], answers.Select(static sprite => sprite!.Name));
            Assert.Same(answers[1], answers[2]);
            var whole = FileOf(Key.Barn);
            // The file holds 12 bytes and then four for each pixel, so 64 x 64 pixels make 16396.
            Assert.Equal(12 + 4 * answers[0]!.Size.X * answers[0]!.Size.Y, whole.Length);
            // Cutting the file to 100 bytes leaves it present but incomplete, which the restart
            // below has to notice.
            SafeFile.Write(PathOf(Key.Barn), file => file.Write(whole.AsSpan(0, 100)));

            yield return player.Restart();
            answers.Clear();
            Array.ForEach([Key.Dairy, Key.Barn], Ask);
            // No frame has passed since the requests, so the single answer came straight from
            // disk. Barn's damaged file gives none yet.
            Assert.Equal(NameOf(Key.Dairy), Assert.Single(answers)!.Name);
            yield return player.Until(() => answers is [_, not null]);
            // Taking the picture again must also have replaced the damaged file with a whole one.
            Assert.Equal(whole.Length, FileOf(Key.Barn).Length);

            Ask(Key.Mason);
            player.Services.TextureGenerationService.ClearCaches(clearLocalTextureFileCache: true);
            // A request still waiting when the caches are cleared is answered with null, so its
            // caller isn't left without an answer.
            Assert.Null(answers[2]);
            Assert.Equal(0, LocalTextureFileCache.GetTotalSize());

            void Ask(Key type) => player.Services.TextureGenerationService.GetSprite(type, answers.Add, null);
        }
    }

    [Fact]
    public void A_portrait_that_is_taken_in_the_snow_wears_no_scarf()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            Texture? portrait = null;
            yield return TakePortrait();
            var inSun = PixelsOf(portrait!);
            yield return player.Travel(EntityIdConstants.StageC1S4);
            yield return player.Settle();
            yield return TakePortrait();
            // Corresponding bytes may differ by up to 30, which leaves room for small changes in
            // rendering but not for a piece of clothing.
            Assert.DoesNotContain(inSun.Zip(PixelsOf(portrait!)), static value => Math.Abs(value.First - value.Second) > 30);

            IEnumerator TakePortrait()
            {
                portrait = null;
                var photos = player.Services.TextureGenerationService;
                // Without clearing memory and disk, the second portrait would be the first one
                // over again.
                photos.ClearCaches(clearLocalTextureFileCache: true);
                photos.GetTexture(Key.NPC_Productions_Sawmill_M, texture => portrait = texture, null);
                yield return player.Until(() => portrait != null);
            }
        }
    }

    [Fact]
    public void The_pictures_in_bubbles_are_taken_again_when_the_player_changes_the_graphics()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill", Level = 7 });

        static IEnumerator Script(Player player)
        {
            yield return player.Until(() => LoadedScenes.FindAll<ZoneTypeImage>().Any(IsPhotograph));
            var bubble = LoadedScenes.FindAll<ZoneTypeImage>().First(IsPhotograph);
            var before = bubble.Sprite;
            yield return player.OpenSettings();
            yield return player.Choose(player.Screen<SettingsView>().GraphicsQualityDropdown, "Medium");
            yield return player.Escape();
            // The old sprite may be gone for a while, so the bubble must hold a living picture
            // again that isn't the earlier one.
            yield return player.Until(() => IsPhotograph(bubble) && bubble.Sprite != before);
            yield return player.Wait(1);
            yield return player.Picture("photograph-after-change");
        }

        static bool IsPhotograph(ZoneTypeImage image) =>
            image.Image.Enabled && image.Sprite.IsAlive() && AssetService.IsGeneratedAsset(image.ZoneType);
    }

    [Fact]
    public void A_new_look_replaces_the_portrait_in_memory_and_on_disk_and_a_strangers_look_does_not()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var photos = player.Services.TextureGenerationService;
            // A cache folder under another version's name must be deleted by the time the portrait
            // is taken.
            var older = Directory.CreateDirectory(DataFolder.Path + "/TextureCache_0.0");
            LocalTextureFileCache.Clear();
            photos.RegenerateTexture(Key.PlayerCharacter);
            yield return player.Wait(3);
            Texture? portrait = null;
            photos.GetTexture(Key.PlayerCharacter, texture => portrait = texture, null);
            // The portrait is read right after the request, which works only because the three
            // seconds above have put it in memory.
            var before = PixelsOf(portrait!);
            Assert.False(Directory.Exists(older.FullName));

            var look = player.Services.ZoneInfoService.Player.Customization.Customization;
            var stranger =
                photos.CapturePlayerPortraitWithCustomization(look with { IsFemale = !look.IsFemale }, Key.GlobalRankingPlayerPortraits);
            yield return player.Until(() => stranger.IsCompleted);
            Assert.NotEqual(Covered(before), Covered(PixelsOf(stranger.Result!.Color)));
            // The stranger's picture is taken under another key and must leave every byte of the
            // player's own as it was.
            Assert.Equal(before, PixelsOf(portrait!));

            player.Publish(new ZoneCharacterChangedGenderAction { IsFemale = !look.IsFemale });
            yield return player.Wait(3);
            // The portrait isn't requested again, so holders of the texture must get the new look
            // without asking. The file has to match it after its first 12 bytes.
            Assert.NotEqual(Covered(before), Covered(PixelsOf(portrait!)));
            Assert.Equal(PixelsOf(portrait!), FileOf(Key.PlayerCharacter)[12..]);

            // Counts the pixels that are more than half opaque, in hundreds, so that small
            // differences mostly vanish: 5240 and 5290 both give 52.
            static int Covered(byte[] pixels) => pixels.Where(static (value, i) => i % 4 == 3 && value > 128).Count() / 100;
        }
    }

    private static void ShowSheet(Player player, List<Key> types)
    {
        var sheet = player.Screen<PlayerControlsHudView>().SceneObject;
        var room = ((Rectangle)sheet.Transform).Rect;
        // Picks enough columns for square tiles to fit the screen's shape. For 30 types in 1600 x
        // 900, the root of 53.3 rounds up to 8, and one more makes 9 columns and 4 rows.
        var columns = (int)MathF.Ceiling(MathF.Sqrt(types.Count * room.Width / room.Height)) + 1;
        var side = room.Width / columns;
        foreach (var (i, type) in types.Index())
        {
            var tile = new SceneObject("Photograph", sheet, new Rectangle { SizeDelta = new Vector2(side) });
            // Adding a half puts each tile's centre in its cell. With 9 columns, tile 10 falls in
            // column 1 of row 1, both counted from zero.
            tile.Transform.LocalPosition = new Vector3(room.Min + new Vector2(i % columns + 0.5f, i / columns + 0.5f) * side, 0);
            player.Services.TextureGenerationService.GetSprite(type, sprite => tile.Add(new Image { Sprite = sprite }), null);
        }
    }

    /// <summary>
    /// Must match the name the service gives its textures, as both the search by name and the file
    /// path rest on it.
    /// </summary>
    private static string NameOf(Key type) => "RUNTIME_GENERATED_" + type;

    private static string PathOf(Key type) => LocalTextureFileCache.GetTexturePath(NameOf(type));

    private static byte[] FileOf(Key type) => File.ReadAllBytes(PathOf(type));

    private static byte[] PixelsOf(Texture texture)
    {
        var pixels = new byte[texture.Width * texture.Height * 4];
        texture.Read(pixels);
        return pixels;
    }
}
