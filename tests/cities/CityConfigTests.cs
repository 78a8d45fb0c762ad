/*
 * Checks how a city or a far place sorts its options, loads and gives back its content, measures
 * progress and dresses the scene. Loads are asynchronous, so Loop.Run drives each one to its end
 * before the test goes on. The two caches of the class are passed to the load and unload calls and
 * asked afterwards what they still hold, which is how the tests see whether loads and unloads
 * balance. Paris and Rome, the first two cities of the manager, serve as examples, and their
 * options or progress are changed in place.
 */
using Gallery;
using Wendlow;
using Wendlow.Content;

namespace Tests.Cities;

public sealed class CityConfigTests : CityGround
{
    /// <summary>
    /// These caches are separate from those of WendlowManager, and xUnit makes a new instance for
    /// each test. A picture found in them was therefore loaded by the running test.
    /// </summary>
    readonly BackgroundImageCache _images = new(cacheLocally: false);
    readonly AudioCache _sounds = new(loadFromStreamingAssets: false, cacheLocally: false);

    [Fact]
    public void Options_overwrite_each_other_but_tunes_add_up()
    {
        var city = BareCity.Of(new());
        city.SetOptions([Option("city_music", "one", "IMAGE"), Option("accent_color", "11223380"), Option("table_cloth", "old", "IMAGE")], allOptions: false);
        Assert.False(city.HasOptions);
        // Tune "one" comes a second time and is still listed once. The unreadable colour is
        // reported and leaves the accent of the first call standing.
        city.SetOptions([Option("city_music", "one"), Option("city_music", "two"), Option("accent_color", "?"), Option("table_cloth", "new", "IMAGE")], true);

        Assert.True(city.HasOptions);
        Assert.Equal(["one", "two"], city.MusicList);
        // The first city_music was typed IMAGE, yet it is not among the pictures: for a tune the
        // key decides, not the type.
        Assert.Equal("new", Assert.Single(city.ImageOptions).Value);
        Assert.Equal(new(0x11, 0x22, 0x33, 0x80), city.AccentColor);
        Assert.Equal(["Invalid accent color code: ?"], Errors);
    }

    [Fact]
    public void A_city_gives_back_exactly_what_it_has_taken()
    {
        var rome = WendlowManager.Cities[1];
        var view = rome.BackgroundImageReference;
        var tune = rome.MusicList[0];
        var landmark = rome.SightItems[0];
        // This hold on the view is the test's own, taken apart from Rome's. It has to survive when
        // Rome lets go of hers.
        Loop.Run(() => _images.LoadImage(view));
        Loop.Run(() => rome.PreloadAudio(_sounds));
        Loop.Run(() => rome.LoadContent(Assets.Cities.Blur, _images, _sounds, default));
        // The sprite is kept in a local because the unload has to destroy it, and Alive can only
        // be asked of the object itself.
        var blurred = landmark.VisualsFor(VisualContexts.Background).Icon!;
        Assert.Same(rome.FlagImage, rome.CityKnowledgeConfig.ItemVisualConfigs[0].Icon);
        Assert.NotNull(rome.HelpCityPersonItemConfigs[0].Visuals.CompletionAudioClip);
        Assert.NotNull(landmark.Visuals.Icon);

        rome.UnloadContent(_images, _sounds);
        // Rome's content was loaded once, so this second unload must release nothing that others
        // hold, such as the view.
        rome.UnloadContent(_images, _sounds);

        Assert.NotNull(_images.GetSprite(view));
        Assert.False(blurred.Alive);
        Assert.All(new object?[]
        {
            _sounds.GetAudioClip(tune), _images.GetSprite(rome.FlagImageURL), _images.GetSprite(rome.JobItemConfigs[0].Visuals.BackgroundURL),
            _images.GetSprite(rome.SouvenirItemConfigs[0].Visuals.ImageURL), landmark.Visuals.Icon, rome.HelpCityPersonItemConfigs[0].Visuals.PersonImage,
        }, Assert.Null);
    }

    [Fact]
    public void One_unload_answers_one_load()
    {
        var rome = WendlowManager.Cities[1];
        Loop.Run(() => rome.LoadContent(Assets.Cities.Blur, _images, _sounds, default));
        Loop.Run(() => rome.LoadContent(Assets.Cities.Blur, _images, _sounds, default));
        Loop.Run(() => rome.LoadPassportImages(Assets.Cities.Blur, _images, default, loadLandmarkImage: true));
        // Three loads are open here, two of the content and one for the passport. This call and
        // the next close two, so the pictures stay until the last unload.
        rome.UnloadPassportImages(_images, unloadLandmarkImage: true);
        rome.UnloadContent(_images, _sounds);
        Assert.All(Held(), Assert.NotNull);

        rome.UnloadContent(_images, _sounds);
        Assert.All(Held(), Assert.Null);

        // A function and not a list made once, because the references have to be read anew after
        // each unload.
        object?[] Held() =>
        [
            rome.FlagImage, rome.AmbienceLoopClip, _images.GetSprite(rome.FlagImageURL), _images.GetSprite(rome.JobItemConfigs[0].Visuals.BackgroundURL),
            rome.SightItems[0].Visuals.Icon, _images.GetSprite(rome.SouvenirItemConfigs[0].Visuals.ImageURL),
        ];
    }

    [Fact]
    public void Who_asks_for_a_souvenirs_picture_keeps_it_when_its_city_is_gone()
    {
        var look = Paris.SouvenirItemConfigs[0].Visuals;
        // The token is canceled from the start, and the picture still has to arrive in
        // TempImageCache.
        Loop.Run(() => look.GetIconAsync(new(canceled: true)));
        // Paris is given the stored cache here and not the temporary one, so the picture that was
        // asked for separately stays. Only the look's own reference is cleared.
        Paris.UnloadContent(WendlowManager.StoredImageCache, WendlowManager.AudioCache);
        Assert.NotNull(WendlowManager.TempImageCache.GetSprite(look.ImageURL));
        Assert.Null(look.Icon);
    }

    [Fact]
    public void Progress_counts_knowledge_jobs_and_landmarks_alike()
    {
        // The knowledge goals of Paris are 500, 1200 and 2200, so 1100 is half of the last one.
        // The 150 completes the first landmark.
        Economy.AddItems([Paris.CityKnowledgeConfig.Create(1100), Paris.SightItems[0].Create(150), .. Paris.JobItemConfigs.Select(job => job.Create(7))]);
        WendlowUserDataManager.CurrentJourney.SaveDataForCity(Paris.CityId)!.LandmarkCheckpoint = 2;

        Assert.Equal(0.5f, Paris.GetLandmarkProgress(Economy, withCurrentLandmarkProgression: false));
        // Half the knowledge, 7 of the 10 steps of each job, and one of two landmarks with 2 of the 3 checkpoints of the next.
        Assert.Equal(0.5f + 0.7f + (2f / 3 + 1) / 2, Paris.GetProgress(Economy).Done, 0.001f);
        // Each of the three kinds weighs 1, hence the total of 3 for a sum of about 2.03. A job at
        // 7 of 10 adds to the progress but is not completed.
        Assert.Equal((3, 0), (Paris.GetProgress(Economy).Total, Paris.GetCompletedJobs(Economy)));
        Assert.Same(Paris.SightItems[0], Paris.GetLastCompletedLandmark(Economy));

        Journey.GoTo(WendlowManager.Cities[1]);
        // The newest city counts itself, too.
        Assert.Equal([0, 2, -1], WendlowManager.Cities.Take(3).Select(city => city.CityOrderIndex));
    }

    /// <summary>
    /// The tiers end at 500, 1200 and 2200. 1500 has passed two of them, so it stands in tier 1
    /// with 1500 - 1200 = 300 of the 1000 to the next. Beyond the last goal the progress goes on
    /// counting, 3000 - 2200 = 800, while the span becomes 0, so nobody may divide by it unchecked.
    /// The look stops at the last template, 3.
    /// </summary>
    [Theory]
    [InlineData(499, -1, 499, 500, 1)]
    [InlineData(500, 0, 0, 700, 2)]
    [InlineData(1500, 1, 300, 1000, 3)]
    [InlineData(3000, 2, 800, 0, 3)]
    public void Knowledge_grows_from_goal_to_goal(int amount, int tier, float progress, float span, int nextLook)
    {
        var knowledge = Paris.CityKnowledgeConfig;
        Assert.Equal((tier, (progress, span)), (knowledge.CurrentTierIndex(amount), knowledge.TierProgress(amount)));
        Assert.Same(Builder.KnowledgeTierTemplates[nextLook].Icon, knowledge.GetNextTierVisualConfig(amount)!.Icon);

        Economy.AddItem(knowledge.Create(amount));
        knowledge.ClaimTier(0);
        // With the first tier claimed, the lowest unclaimed goal that is reached is offered. At
        // 3000 both 1200 and 2200 are open, and 1200 comes first.
        Assert.Equal(tier > 0 ? (true, 1200) : (false, 0), (knowledge.HasClaimableTier(out var goal), goal));
    }

    [Fact]
    public void A_far_place_sorts_its_options_and_holds_its_pictures_for_one_visit()
    {
        // The rewards are JSON inside a JSON string. They are parsed when GetDestinationRewards is
        // called, so a fault in them does not stop the rest from being read. The backdrops are a
        // single object here, not a list.
        var data = Json.Read<SpecialDestinationBackendData>("""
            { "id": 12, "name": "North", "start_time": null, "special_destination_occurrence_id": 3, "souvenirs": [{ "id": 5, "souvenir_type": 3 }],
              "location_rewards": "[{ \"ItemTypeName\": \"Dice\", \"Amount\": 4, \"Goal\": 10 }]", "backdrops": [{ "image_url": "penguin" }] }
            """);
        data.Options = [Option("fog_color", "#FFF"), Option("city_music", "city-waltz", "IMAGE"), Option("ground_texture", "cactus", "IMAGE")];
        var place = new SpecialDestinationConfig();
        place.Init(data, _images, Builder.SouvenirsVisualTemplates);
        Loop.Run(() => place.LoadContent(_images, _sounds, default));

        Assert.Equal(("fog_color", "ground_texture"), (place.MiscOptions.Keys.Single(), place.ImageOptions.Keys.Single()));
        Assert.Equal((1, "souvenirs_5"), (place.MusicClips.Count, place.SouvenirItemConfigs[0].TypeName));
        Assert.Equal(10, data.GetDestinationRewards().Single().Goal);
        // The event has no id of its own. It gets the first four bytes of a SHA-256 over the ids
        // of place and occurrence, which gives the same number at each start, as a string's
        // GetHashCode would not.
        Assert.Equal(BitConverter.ToInt32(System.Security.Cryptography.SHA256.HashData("SPECIAL_DESTINATION_12_3"u8)), data.OccurrenceGameEvent!.Id);
        Assert.NotNull(_images.GetSprite("penguin"));
        place.UnloadContent(_images, _sounds);
        Assert.Null(_images.GetSprite("penguin"));

        data.LocationRewards = "[oops";
        Assert.Empty(data.GetDestinationRewards());
        // Only the beginning is compared, because the rest is the parser's own message.
        Assert.StartsWith("Failed to deserialize LocationRewards for SpecialDestination 12: ", Assert.Single(Errors));
    }

    [Fact]
    public void Backdrops_stand_where_the_service_has_put_them()
    {
        // The second backdrop has no picture and must not put an empty one into the scene.
        Paris.Backdrops = [new() { ImageUrl = "giraffe", PositionX = 7, ScaleX = 1, ScaleY = 1, ScaleZ = 1 }, new() { ImageUrl = "" }];
        var view = Scene.Current.Add(new SurroundingsView());
        Loop.Run(() => Paris.LoadContent(null, _images, _sounds, default));
        Loop.Run(() => view.Init(Paris, _images));
        // A second Init has to replace what the first has put up, not add to it.
        Loop.Run(() => view.Init(Paris, _images));
        Loop.Step();
        Assert.Equal(7, Assert.Single(view.FindAll<StandingBackdrop>()).Position.X);
    }

    [Fact]
    public void The_table_keeps_its_plain_cloth_unless_a_whole_picture_of_another_comes()
    {
        // The answer is a success with a body that is no picture, so the download works and only
        // the decoding fails.
        using var service = new SmallServer("200 OK", "<html>"u8.ToArray());
        var view = Scene.Current.Add(new SurroundingsView());
        var rome = WendlowManager.Cities[1];
        // The four calls run from left to right on the same view. Each false follows a true or the
        // reverse, so a cloth that was not taken off or put back would show.
        Assert.Equal((true, false, true, false), (ShowsCloth(Paris), ShowsCloth(rome, service.Address), ShowsCloth(rome), ShowsCloth(rome, "")));
        Assert.Equal(["Error loading image data into texture."], Errors);

        bool ShowsCloth(CityConfig city, string? cloth = null)
        {
            var own = city.ImageOptions["table_cloth"];
            city.SetOptions([Option("table_cloth", cloth ?? own, "IMAGE")], allOptions: true);
            Loop.Run(() => city.LoadContent(null, _images, _sounds, default));
            Loop.Run(() => view.Init(city, _images));
            // The city lets go before the sheet is looked at, so the view has to keep the texture
            // by a hold of its own.
            city.UnloadContent(_images, _sounds);
            // The city is shared by the calls. Without this, the next one would take the replaced
            // address for the city's own cloth.
            city.SetOptions([Option("table_cloth", own, "IMAGE")], allOptions: true);
            return view.TableClothRenderer is { Active: true } sheet && sheet.Find<Model>()!.Texture != null;
        }
    }

    [Theory]
    [InlineData("fog_color", "#FFF8", "Fog")]
    [InlineData("particles_color", "teal", "Particles")]
    [InlineData("fog_color", "no colour", null)]
    [InlineData("ground_texture", "cactus", "Ground")]
    [InlineData("board_texture", "cactus", "Board")]
    [InlineData("skybox_texture", "cactus", "Sky")]
    [InlineData("skybox_texture", "", null)]
    public void A_far_place_shows_only_what_its_options_name(string key, string value, string? shown)
    {
        var place = new SpecialDestinationConfig();
        // The type decides where an option is sorted: textures have to be IMAGE to be loaded as
        // pictures, colours go in as TEXT.
        place.Init(new() { Options = [Option(key, value, key.EndsWith("texture") ? "IMAGE" : "TEXT")] }, _images, Builder.SouvenirsVisualTemplates);
        Loop.Run(() => place.LoadContent(_images, _sounds, default));
        var dressing = Scene.Current.Add(new DestinationDressing(place, GameContent.Shipped.Looks[^1], _images));
        Assert.Equal(shown, dressing.Find<PrintedSheet>()?.Name);
        Assert.NotNull(SurroundingsView.LookOf(place, GameContent.Shipped.Looks).Aurora);
    }
}
