/*
 * Follows reminders from the plan of Notification_Manager, through the store behind Notices, to
 * what Reminding shows on the desktop and where a tap leads. Tests of the store set
 * Clock.WallClock, hand over notices by Plan, Add or GiveBack, and read them back by Planned or
 * TakeDue; after Plan and Add they call Finish before they read. A notice with an empty payload
 * counts as asked for by the family, one with a payload as planned by the app. WallClock,
 * LookEvery and AreOffered are static and outlast a test, so whoever changes the last two puts
 * them back.
 */
using Velundra.App;
using Velundra.Spare;

namespace Velundra.Tests.App;

public sealed class ReminderTests
{
    /// <summary>Monday, ten in the morning.</summary>
    private static readonly DateTime Monday = new(2026, 5, 4, 10, 0, 0);

    /// <summary>
    /// The plan is made in the morning, late in the evening and early in the morning, since its
    /// first notices could otherwise fall into the night. The ages lie on both sides of 4, where
    /// the kind of payload changes.
    /// </summary>
    [Theory]
    [InlineData("2026-05-04 10:00", 2)]
    [InlineData("2026-05-04 21:30", 2)]
    [InlineData("2026-05-05 05:10", 5)]
    public void A_month_is_planned_kindly(string now, int childAge)
    {
        using var play = new Play("Category");
        var began = DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture);
        Clock.WallClock = () => began;
        Store.Set("ChildName", "سارا");
        Store.Set("child_age", childAge);
        Store.Set("update_available", 1);
        Store.Set("unfinished_session", 1);
        Store.Set("last_session_time", began.AddHours(-9).ToString(System.Globalization.CultureInfo.InvariantCulture));
        var planner = new SceneObject("Planner").Add<Notification_Manager>();
        var plan = planner.Evaluate(began);

        Assert.InRange(plan.Count, 10, 20);
        Assert.All(plan, notice => Assert.True(notice.Time > began && !Notices.IsNight(notice.Time)));
        // Only days that have a notice form a group, so a day without any passes.
        Assert.All(plan.GroupBy(notice => notice.Time.Date), day => Assert.InRange(day.Count(), 1, 3));
        // This counts notices, not days: two on the same Thursday are two.
        Assert.True(plan.Count(notice => notice.Time.DayOfWeek == DayOfWeek.Thursday) >= 4);
        // The first word means "child" and would stand where the name belongs. The second is the
        // endearment that follows a name, which must not be doubled when the name is put in.
        Assert.DoesNotContain(plan, notice => notice.Title.Contains("فرزند") || notice.Body.Contains("جان جان"));
        Assert.Contains(plan, notice => notice.Body.Contains("سارا جان"));
        // The bar matters: without it, "Retention" would also be found in "IterateRetention".
        Assert.DoesNotContain(plan, notice => notice.Payload.Contains(childAge < 4 ? "|IterateRetention" : "|Retention"));
        // Nobody sees a cinema offered that is not there.
        Assert.DoesNotContain(plan, notice => notice.Payload.Contains("/cinema") && !Scenes.CanLoad("cinama"));
    }

    [Fact]
    public void Every_reason_to_remind_has_a_rule_and_every_rule_has_words_and_a_picture_that_is_there()
    {
        var (rules, contents) = (NoticeTexts.Rules(), NoticeTexts.Contents());
        // These three the plan never uses.
        var reasons = Enum.GetValues<TriggerType>().Except([TriggerType.ActiveToday, TriggerType.ActiveFreeUsers, TriggerType.InterestBasedSegments]);
        Assert.Empty(reasons.Except(rules.Select(rule => rule.trigger)));
        // A rule is served by any enabled content of its category. An empty list of triggers means
        // that the content suits them all.
        Assert.All(rules, rule => Assert.Contains(contents, content => content.enabled && content.categories.Contains(rule.category)
            && (content.allowedTriggers.Length == 0 || content.allowedTriggers.Contains(rule.trigger))));
        // An empty thumbnail is allowed. The last argument names the missing picture when the
        // check fails.
        Assert.All(contents, content => Assert.True(content.thumbnail == "" || Content.HasPicture(content.thumbnail), content.thumbnail));
    }

    /// <summary>Whoever reads the plan does so beside the game, where a fault would end the program.</summary>
    [Fact]
    public void What_another_version_has_planned_in_its_own_way_keeps_no_reminder_back()
    {
        using var home = new TestHome();
        var noon = DateTime.Today.AddHours(12);
        // Neither entry comes from Notices: one is no notice at all, the other has its time in the
        // key and only a title in the text. The block closes the file before TakeDue reads it.
        using (var file = StoreFile.Open(Path.Combine(home.Folder.FullName, "notices.txt")))
        {
            file.Set("daily", 7);
            file.Set($"{noon:yyyyMMddHHmmss} 000", "Lunch\n\n\n");
        }
        Assert.Equal("Lunch", Notices.TakeDue(noon.AddMinutes(1))?.Title);
    }

    [Fact]
    public void What_is_slept_through_is_not_made_up_for()
    {
        using var home = new TestHome();
        Clock.WallClock = () => Monday;
        // The first five are for 11:00 to 15:00, the last for 23:00 on Tuesday. Of these six, only
        // the first three are found in the plan below.
        Notices.Plan([.. Enumerable.Range(1, 5).Select(hour => new Notice(Monday.AddHours(hour), $"{hour}", "", "")), new Notice(Monday.AddHours(37), "next night", "", "")]);
        Notices.Finish();
        // Asked for, it outlasts a new plan.
        Notices.Plan([]);
        Notices.Finish();
        Clock.WallClock = () => DateTime.Now;
        Assert.Equal(["1", "2", "3"], Notices.Planned().Select(notice => notice.Title));
        Assert.Null(Notices.TakeDue(Monday));
        // At 12:06 both "1" and "2" are due. The later one is shown and the earlier one dropped
        // with it; "3", due at 13:00, is gone too when nobody looks until the next day.
        Assert.Equal("2", Notices.TakeDue(Monday.AddHours(2.1))?.Title);
        Assert.Null(Notices.TakeDue(Monday.AddDays(1)));
        Assert.Empty(Notices.Planned());
    }

    /// <summary>What a family asks for in the evening and what the app plans itself both wait for seven in the morning.</summary>
    [Theory]
    [InlineData("asked", "own")]
    [InlineData("asked", "own", "own too")]
    [InlineData("asked", "asked too", "own")]
    public void All_that_wait_for_the_same_morning_are_shown_and_first_what_was_asked_for(params string[] titles)
    {
        using var home = new TestHome();
        // Hour 31 of Monday is seven on Tuesday morning.
        var (evening, morning) = (Monday.Date.AddHours(20), Monday.Date.AddHours(31));
        Clock.WallClock = () => evening;
        Notice[] all = [.. titles.Select(title => new Notice(morning, title, "", title.StartsWith("own", StringComparison.Ordinal) ? "open_notif_3|Retention" : ""))];
        // The app's own go in first, along with three more for 10:00, 11:00 and 12:00 that crowd
        // the same day. What the family asks for is added afterwards and must still come first.
        Notices.Plan([.. all.Where(notice => notice.Payload != ""), .. Enumerable.Range(0, 3).Select(hour => new Notice(morning.AddHours(3 + hour), "later", "", "open_notif_4|Retention"))]);
        foreach (var asked in all.Where(notice => notice.Payload == ""))
        {
            Notices.Add(asked);
        }
        Notices.Finish();
        // Each is looked at for a while.
        Assert.Equal(titles, titles.Select((_, shown) => Notices.TakeDue(morning.AddMinutes(20 * shown))?.Title));
        Assert.Null(Notices.TakeDue(morning.AddMinutes(59)));
    }

    [Fact]
    public void What_was_asked_for_and_came_due_while_somebody_played_waits_until_the_app_is_put_away()
    {
        using var home = new TestHome();
        var now = Monday;
        Clock.WallClock = () => now;
        Notices.Add(new Notice(Monday.AddHours(2), "asked", "", ""));
        Notices.Finish();
        now = Monday.AddHours(2.1);
        // It is 12:06 and the notice was due at 12:00. A new, empty plan must not sweep it away,
        // although its time is past.
        Notices.Plan([]);
        Notices.Finish();
        Assert.Equal("asked", Notices.TakeDue(now)?.Title);
    }

    [Fact]
    public async Task What_the_desktop_cannot_show_yet_stays_in_the_plan()
    {
        using var home = new TestHome();
        DesktopNotices.AreOffered = false;
        try
        {
            Clock.WallClock = () => Monday;
            Notices.GiveBack(new Notice(Monday, "one", "", ""));
            Notices.GiveBack(new Notice(Monday, "two", "", ""));
            Reminding.LookEvery = TimeSpan.Zero;
            var asked = 0;
            // The function is asked once in each try and always answers yes, so only the number of
            // tries ends the loop. Null means that nobody tapped a notice, and both must be back
            // in the plan in their old order.
            Assert.Null(await Reminding.Show(() => ++asked > 0, tries: 3));
            Assert.Equal(3, asked);
            Assert.Equal(["one", "two"], Notices.Planned().Select(notice => notice.Title));
        }
        finally
        {
            // Both are static and would otherwise change the tests that run later.
            Reminding.LookEvery = TimeSpan.FromSeconds(30);
            DesktopNotices.AreOffered = true;
        }
    }

    [Fact]
    public void What_comes_late_in_the_evening_waits_for_no_night()
    {
        using var home = new TestHome();
        Clock.WallClock = () => Monday;
        // This is 21:54. "one" is shown at once, but at 22:14 it is too late for "two", and it is
        // not kept for seven in the morning either: the plan ends up empty.
        var late = Monday.Date.AddHours(21.9);
        Notices.Plan([new Notice(late, "one", "", "open_notif_3|Retention"), new Notice(late, "two", "", "open_notif_4|Retention")]);
        Notices.Finish();
        Assert.Equal("one", Notices.TakeDue(late)?.Title);
        Assert.Null(Notices.TakeDue(late.AddMinutes(20)));
        Assert.Null(Notices.TakeDue(Monday.Date.AddHours(31)));
        Assert.Empty(Notices.Planned());
    }

    [Fact]
    public void A_family_asks_for_a_reminder_once_a_day_and_sees_how_long_it_takes()
    {
        using var home = new TestHome();
        using var play = new Play("Category");
        var now = Monday.AddHours(5);
        Clock.WallClock = () => now;
        var asks = new SceneObject("Asks").Add<NotificationScheduler>();
        asks.timerText = new SceneObject("Left").Add<Label>();
        asks.scheduleButton = new SceneObject("Ask").Add<Button>();
        // Who asks for it gets it, also where reminders are switched off.
        Notices.AreAllowed = false;
        asks.OnScheduleClick();
        // It is 20:00 now, five hours after the first request. The second one must change nothing:
        // there is still a single notice, for nine on Tuesday, which leaves 13 hours.
        now = now.AddHours(5);
        asks.OnScheduleClick();
        Notices.Finish();
        Assert.Equal(Monday.AddHours(23), Assert.Single(Notices.Planned()).Time);
        // Switching the object off and on stands for closing and opening the sheet, after which
        // the text and the button must be right again.
        asks.Object.ActiveSelf = false;
        asks.Object.ActiveSelf = true;
        play.Run(0.1f);
        Assert.Equal(("زمان باقی‌مانده: 13:00:00", false), (asks.timerText.Text, asks.scheduleButton.Interactable));
        // Ten on Tuesday, an hour after the reminder was due, so the family may ask again.
        now = now.AddHours(14);
        asks.Object.ActiveSelf = false;
        asks.Object.ActiveSelf = true;
        Assert.True(asks.scheduleButton.Interactable);

        // The clock was ten years ahead for a while.
        now = Monday.AddYears(10);
        // This request is noted ten years ahead. Once the clock is right again it must not block a
        // new one. The plan is searched for the new notice and not for a single one, as the far
        // one may still be in it.
        asks.OnScheduleClick();
        now = Monday.AddHours(5);
        asks.OnScheduleClick();
        Notices.Finish();
        Assert.Contains(Notices.Planned(), notice => notice.Time == Monday.AddHours(23));
    }

    /// <summary>
    /// From 8:00, twelve hours lead to 20:00 and stay as they are. From 14:00 they would lead to
    /// 2:00, so the reminder moves to 7:00 and 17 hours are left.
    /// </summary>
    [Theory]
    [InlineData(8, 12, "12:00:00")]
    [InlineData(14, 12, "17:00:00")] // Not at two in the night.
    public void What_stands_below_the_button_is_when_the_reminder_comes_also_after_the_sheet_was_closed(int hour, int hours, string left)
    {
        using var home = new TestHome();
        using var play = new Play("Category");
        var now = Monday.Date.AddHours(hour);
        Clock.WallClock = () => now;
        var asks = new SceneObject("Asks").Add<MiniGameReminder>();
        asks.miniGameTimerText = new SceneObject("Left").Add<Label>();
        asks.miniGameNotifyButton = new SceneObject("Ask").Add<Button>();
        asks.ScheduleMiniGameUnlockNotification(hours);
        Notices.Finish();
        Assert.Equal(now + TimeSpan.Parse(left), Assert.Single(Notices.Planned()).Time);
        // The first look is at the component that has just planned, the second after it was
        // switched off and on.
        for (var look = 0; look < 2; look++)
        {
            play.Run(0.1f);
            Assert.Equal(("زمان باقی‌مانده: " + left, false), (asks.miniGameTimerText.Text, asks.miniGameNotifyButton.Interactable));
            asks.Object.ActiveSelf = false;
            asks.Object.ActiveSelf = true;
        }
        // Exactly the due time: the button must be free from this moment, not only after it.
        now += TimeSpan.Parse(left);
        asks.Object.ActiveSelf = false;
        asks.Object.ActiveSelf = true;
        Assert.True(asks.miniGameNotifyButton.Interactable);
    }

    [Fact]
    public void Who_puts_the_app_away_twice_is_called_back_once()
    {
        using var home = new TestHome();
        using var play = new Play("Category");
        var now = Monday;
        Clock.WallClock = () => now;
        new SceneObject("Calls").Add<OfflineNotification>();
        play.Run(0.1f);
        Game.Pause(true);
        Game.Pause(false);
        now = now.AddSeconds(5);
        Game.Pause(true);
        Notices.Finish();
        // The call comes ten seconds after the app is put away. The one for 10:00:10 is withdrawn
        // on the return, and the second leave, at 10:00:05, plans the one for 10:00:15.
        Assert.Equal(Monday.AddSeconds(15), Assert.Single(Notices.Planned()).Time);
    }

    /// <summary>
    /// A known path opens its scene. A payload without a path, or with one that links may not use,
    /// is reported but stays at home. One that does not begin like the app's own is neither
    /// reported nor followed, even with a good path.
    /// </summary>
    [Theory]
    [InlineData("open_notif_5|ContentDiscovery|/library", "HomeLibrery 1", true)]
    [InlineData("open_notif_12|Retention", "Category", true)]
    [InlineData("open_notif_5|ContentDiscovery|/etc", "Category", true)]
    [InlineData("anything|Retention|/library", "Category", false)]
    public void A_tapped_reminder_is_reported_and_leads_where_links_may_lead(string payload, string scene, bool isReported)
    {
        using var content = new TestContent(["kit", "ui", "app"], ("places/Category.xml", "<Scene/>"), ("places/HomeLibrery 1.xml", "<Scene/>"));
        using var play = new Play("Category");
        Settings.Set("events.address", "https://events.example");
        // The link waits before DeepLinkManager exists, as it does when the tap itself starts the
        // app.
        AppLinks.Add(DeepLink_Manager.LinkOf(new Notice(Monday, "", "", payload)));
        new SceneObject("Links").Add<DeepLinkManager>();
        play.Run(0.2f);
        Assert.Equal(scene, Scenes.Active.Name);
        Assert.Equal(isReported, PostHogClient.Queue.Waiting.Any(report => report.Contains("push_notification_opened")));
    }
}

/// <summary>
/// These need a desktop that really shows notices, so each test gets a VirtualScreen and counts
/// what stands on it.
/// </summary>
[Trait("kind", "window")]
public sealed class ReminderWindowTests : IDisposable
{
    private readonly VirtualScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void The_desktop_shows_all_reminders_that_are_due_and_a_tap_on_one_opens_the_app()
    {
        // The service has to run before the program is opened, which then must stay alive while
        // its notices are up.
        screen.ServeNotices();
        screen.Do("notice");
        var program = screen.Open("--notices");
        Eventually.Seen(() => screen.CountNotices() == 2, "They don't come together");
        Assert.False(program.HasExited);
        screen.Mouse("mousemove 1100 30 click 1");
        Eventually.Seen(() => screen.Look().Pixels.Distinct().Count() > 5000, "The app does not open");
        // Whoever comes has seen the other one, too.
        Assert.Equal(0, screen.CountNotices());
    }

    [Fact]
    public async Task No_reminder_waits_for_another_and_none_stays_when_nobody_listens_any_more()
    {
        const string Bus = "DBUS_SESSION_BUS_ADDRESS";
        var before = Environment.GetEnvironmentVariable(Bus);
        using var home = new TestHome();
        // ServeNotices returns the address of its bus. This process finds the desktop by that
        // variable, so it is changed here and put back at the end.
        Environment.SetEnvironmentVariable(Bus, screen.ServeNotices());
        Reminding.LookEvery = TimeSpan.FromSeconds(0.05);
        try
        {
            var now = new DateTime(2026, 5, 4, 10, 0, 0);
            Clock.WallClock = () => now;
            Notices.GiveBack(new Notice(now, "early", "", ""));
            Notices.GiveBack(new Notice(now, "early too", "", ""));
            var isMissed = true;
            Task<string?> tapped;
            // Nor where the plan can't be written.
            using (StoreFile.Open(Path.Combine(home.Folder.FullName, "notices.txt")))
            {
                // The service may only just be starting.
                tapped = Reminding.Show(() => isMissed, tries: 1000);
                Eventually.Seen(() => screen.CountNotices() == 2, "The first two don't come");
            }
            Notices.GiveBack(new Notice(now.AddHours(3), "late", "", ""));
            // The clock jumps to 13:00 while the first two are still on the screen and untouched.
            // The same call of Show must notice the third.
            now = now.AddHours(3);
            Eventually.Seen(() => screen.CountNotices() == 3, "The third waits");
            // The function now answers no, which ends Show long before its 1000 tries. It returns
            // null, as nothing was tapped, and takes its three notices off the screen.
            isMissed = false;
            Assert.Null(await tapped);
            Assert.Equal(0, screen.CountNotices());
        }
        finally
        {
            Reminding.LookEvery = TimeSpan.FromSeconds(30);
            Environment.SetEnvironmentVariable(Bus, before);
        }
    }
}
